/*
 * Shows the window of the opening days' boss. What stays the same while it is open (dates,
 * description, name, model, rewards) is filled in once, while the label and the greying are drawn
 * again at each state change, from the flag in the shared manager. The server's message sets that
 * flag before the event goes out, so the handler here can simply read it.
 */
import { App } from '../../../../App';
import { CFG_Monster_Int, CFG_OpenServerBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { showPreview } from '../../commonComp/rewards/showReward';
import { OpenServerBossMgr } from '../model/OpenServerBossMgr';

/** After the opening day. */
const DAYS = 6;
const DATE = 'MM月dd日';
const GRADE = 5;
const GREY = 0x838790;

/** The boss of the opening days: when it comes, what it brings, and the way there. */
export class OpenServerBossView extends PlainView {
  /** He among all that he gives. Grey while he isn't there. */
  treasure!: Node;
  nameLab!: QualityLabel;
  refreshNode!: Node;
  refreshLabel!: Label;
  monsterCom!: MonsterCom;
  actTimeLab!: Label;
  actDes!: RichTextEx;
  rewardPreViewList!: VirtualViewList<VoItemData>;
  goBtn!: UIButton;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '福星国宝';
  }
  /**
   * The same text that stands in the window as its description.
   */
  override getHelpBtn(): number {
    return CFG_Describe_Const.openserver_boss_desc;
  }

  /**
   * Both ends of the range are dates: an opening on 1 May reads 05月01日-05月07日. The state is drawn
   * once by hand at the end, because the event tells only of later changes.
   */
  protected override onLoad(): void {
    const opening = App.TimeManager.getOpenServerTime();
    const end = opening + DAYS * TimerUtil.DayPerMilSec;
    this.actTimeLab.string = [opening, end].map((day) => TimerUtil.millisecondsToDate(day, DATE)).join('-');
    this.actDes.string = App.I18nManager.getLanDescribeById(CFG_Describe_Const.openserver_boss_desc);
    this.goBtn.setOnClick(this.onClickGo, this);
    this.listen(GameEvent.OPEN_SERVER_BOSS_STATECHANGE, this.onStateChange);
    this.onStateChange();
  }
  /**
   * Without a configuration row the name, the model and the rewards stay unfilled; dates and state
   * are already there from `onLoad`.
   */
  protected override start(): void {
    const row = CFG_OpenServerBossBase.getOrign();
    if (!row) return;
    this.nameLab.setName(CFG_Monster_Int.getOrNull(row.monster_id)?.name ?? '', GRADE);
    // The model arrives later than the first drawing of the state, so the state is drawn again
    // once it is loaded.
    void this.monsterCom.loadMonster(row.monster_id, [], UnitAnim.idle, () => this.onStateChange());
    this.rewardPreViewList.SetCallbacks({ onItemUpdate: showPreview });
    // Entries that can't be parsed come back as null and are left out of the list.
    this.rewardPreViewList.ShowData(GlobalFunc.parseItems(row.show_reward).filter((item) => item !== null));
  }

  /**
   * Takes no argument and reads the manager anew, so it serves the event, the first drawing and
   * the loaded model alike.
   */
  private onStateChange(): void {
    const { isOpen } = OpenServerBossMgr.instance;
    this.refreshLabel.string = isOpen ? '已刷新' : '未刷新';
    this.refreshLabel.node.color = isOpen ? ColorUtils.GREEN : GREY;
    for (const node of [this.refreshNode, this.treasure]) setEffect(node, { grey: isOpen ? 0 : 255 });
  }

  /**
   * The window closes only after the way there has been asked for; without a row it stays open.
   */
  private onClickGo(): void {
    const row = CFG_OpenServerBossBase.getOrign();
    if (!row) return;
    App.teleProtNpc(row.tp_id, { sendToServer: false, errand: 'hunt' });
    this.close();
  }
}
