/*
 * Offers the item of one config row in return for watching an advertisement. setData fills the
 * card, and refresh switches between the button and the received mark by how many views are left.
 * A tap goes from offer, which opens a tip, to offerInstead, which asks if another dungeon is
 * open, and on to watch, which checks the advertisement and shows it. Only the callback given to
 * showAd sends the request to the server.
 */
import { App } from '../../../../../App';
import { CFG_AbyssTriggerFuben } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { escape, markup } from '../../../../../engine/parts/markup';
import { tween } from '../../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { Bundles } from '../../../../utils/Bundles';
import type { VoItemData } from '../../../bag/model/VoItemData';
import { ask } from '../../../msgBox/model/ask';
import { BoxBagMgr } from '../../model/BoxBagMgr';

/**
 * Up 30 and back down again, half a second each way.
 */
const [BOB, BOB_SECONDS] = [30, 0.5] as const;
const ATLAS = `${Bundles.ABYSS}boxBag`;

/** A potion for an advertisement. */
export class MagicAdsItem extends BComponent {
  bg!: ResSprite;
  icon!: ResSprite;
  nameLab!: Label;
  getBtn!: UIButton;
  received!: Node;
  tipsBtn!: UIButton;
  /**
   * Null until setData. A refresh that comes earlier finds no row and hides the button.
   */
  private row: CFG_AbyssTriggerFuben | null = null;

  protected override onLoad(): void {
    this.getBtn.setOnClick(this.offer, this);
    this.tipsBtn.setOnClick(() => this.potion && GlobalFunc.showItemTips(this.potion, this.icon.node), this);
    this.listen(GameEvent.AD_DATA_CHANGE, this.refresh);
  }

  setData(row: CFG_AbyssTriggerFuben): void {
    this.row = row;
    this.bg.setSpriteFrame(ATLAS, row.bgRes);
    this.icon.setSpriteFrame(ATLAS, row.icon);
    this.nameLab.string = row.itemName;
    this.refresh();
    const { node } = this.icon;
    // Both halves of the loop aim at heights worked out from this one, so the icon doesn't drift
    // however long it bobs.
    const { y } = node;
    this.trackTween(
      tween(node)
        .forever((way) => way.to(BOB_SECONDS, { y: y + BOB }, 'sineOut').to(BOB_SECONDS, { y }, 'sineIn'))
        .start(),
    );
  }
  private readonly refresh = (): void => {
    const hasLeft = !!this.row && App.SdkManger.getAdLeftCount(this.row.ad_id) > 0;
    this.getBtn.node.active = hasLeft;
    this.received.active = !hasLeft;
  };
  /**
   * Parsed anew at each access, with a count of 1, and null as long as there is no row.
   */
  private get potion(): VoItemData | null {
    return this.row && GlobalFunc.parseItem(this.row.itemId, Prop.Item, 1);
  }

  private offer(): void {
    const { row, potion } = this;
    const item = CFG_Item.getOrNull(row?.itemId ?? 0);
    // Without the row, the parsed item or its config entry there is nothing to offer, and the tap
    // does nothing.
    if (!row || !potion || !item) return;
    App.ViewManager.show(ViewId.ACTIVE_TIPS_VIEW, {
      item: potion,
      title: item.name,
      content: escape(item.desc ?? ''),
      showAdsBtn: true,
      obj: this,
      // The row is handed on as it was at the tap, so the question and the advertisement concern
      // the same offer.
      fun: () => void this.offerInstead(row),
    });
  }
  /** One that is open would give way. */
  private async offerInstead(row: CFG_AbyssTriggerFuben): Promise<void> {
    // With no dungeon open there is nothing to lose, so the question is left out. Otherwise a
    // refusal ends it here, before any advertisement.
    const bags = BoxBagMgr.instance;
    if (!bags.triggerFubenIsOpen()) return this.watch(row);
    const present = CFG_AbyssTriggerFuben.getOrNull(bags.getTriggerFubenId())?.name ?? '';
    const text = markup`当前已触发【${escape(present)}】观看广告后，<br/>秘境将变为【${escape(row.name)}】，是否继续观看？`;
    if (await ask({ text })) this.watch(row);
  }
  private watch({ id, ad_id }: CFG_AbyssTriggerFuben): void {
    const sdk = App.SdkManger;
    // A row without an advertisement id ends quietly here, and so does a failed hasAd; the two
    // checks below tell the player why.
    if (ad_id <= 0 || !sdk.hasAd(true)) return;
    if (sdk.getAdLeftCount(ad_id) <= 0) return App.showTip('广告次数不足');
    if (sdk.isAdCd(ad_id)) return App.showTip('广告冷却中');
    // The window may close meanwhile, and forget the floor.
    const floor = BoxBagMgr.instance.getSelectAbyssLV();
    // The server gets the id of the row, not that of the advertisement, along with the floor noted
    // above.
    sdk.showAd(ad_id, () => Abyss100.sendTriggerAd(id, floor), this);
  }
}
