/*
 * Shows the outcome of hosted play: the floor, the time spent, the rate and the items won. Items
 * and time come with the view's data, while floor and rate are read from the player's own numbers.
 * All of it is filled in once at the start, so later changes do not show until the view is opened
 * again.
 */
import { App } from '../../../../App';
import { CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { escape } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { UserController } from '../../../control/UserController';
import { Bundles } from '../../../utils/Bundles';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPreview } from '../../commonComp/rewards/showReward';
import { sortGains } from '../model/gains';
import { SecretRealmAutoExecuteController } from '../model/SecretRealmAutoExecuteController';

type Gains = ViewData[typeof ViewId.SECRET_ATTACH_REWARD_VIEW];

/** What hosted play has brought. */
export class SecretAttachRewardView extends BaseView<Gains> {
  levelLab!: RichTextEx;
  timeLab!: RichTextEx;
  rateLab!: RichTextEx;
  rateIcon!: ResSprite;
  running!: Node;
  list!: VirtualViewList<VoItemData>;
  override showMask = true;

  protected override start(): void {
    // Opened without data, it shows a time of 0 and an empty list.
    const { items = [], time = 0 } = this.viewData ?? {};
    // A number that is still 0 falls back to 1, here for the floor and below for the rate.
    const level = CFG_WonderlandLevel.getOrNull(ownNumber(Prop.abyssHangLevel) || 1);
    const rate = ownNumber(Prop.abyssHangSettleRate) || 1;
    // The label reads markup, so the name is escaped before it goes in. A missing row leaves the
    // name empty.
    this.levelLab.string = App.getLanCustom('abyss_attach_tips5', [escape(level?.id_name ?? '')]);
    this.timeLab.string = App.getLanCustom('abyss_attach_tips6', [escape(TimerUtil.getTimeFormat(time))]);
    this.rateLab.string = App.getLanCustom('abyss_attach_tips7');
    // The rate is part of the picture's name: 2 asks for txt_tzfb_bl_002. Each possible rate needs
    // its own picture.
    this.rateIcon.setSpriteFrame(`${Bundles.ABYSS}boxBag`, `txt_tzfb_bl_00${rate}`);
    // Tells whether hosting was still running when the view opened.
    this.running.active = SecretRealmAutoExecuteController.instance.isRunning;
    this.list.SetCallbacks({ onItemUpdate: showPreview });
    this.list.ShowData(sortGains(UserController.getInstance().parseItemList(items)));
  }
}
