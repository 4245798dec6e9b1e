/*
 * Lets the player pick a layer and one of its bosses, see what it drops and how many claims are
 * left, and enter the scene. Choosing a tab sets the layer, asks the server for its bosses and
 * selects the first one; the answer reaches the manager, whose change event redraws the list. The
 * list and its return times come from the manager's records, while the model, name and drops come
 * from the table row of the current theme and layer. Three fields, layer, boss and shown, tie
 * these paths together.
 */
import { App } from '../../../../App';
import {
  CFG_ElementBossBase,
  CFG_ElementBossSmallLayer,
  CFG_Monster_Int,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ElementBossSmallLayerEx, CFG_ElementBossSmallMapShowEx } from '../../../../config/newCfg/world/bosses';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ElementBoss105 } from '../../../net/protocol/ElementBoss105';
import { request } from '../../../net/protocol/request';
import type { VoItemData } from '../../bag/model/VoItemData';
import { claimsText } from '../../bossSys/model/claims';
import type { Boss } from '../../commonComp/fights/BossCard';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { showReward } from '../../commonComp/rewards/showReward';
import { itemsOf } from '../../shop/model/awards';
import { ElementBossMgr } from '../model/ElementBossMgr';
import type { LayerTab } from './LayeredMapPlaceItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ELEMENTAL_LAYERED_MAP_VIEW]: undefined;
  }
}

const SMALL = 2;
const manager = ElementBossMgr.instance;

/** The small planet beside the one that has fallen: a layer for each strength, with bosses who are soon back. */
export class LayeredMap extends PlainView {
  bar!: NavBtnBarVir<LayerTab>;
  List!: VirtualViewList<Boss>;
  nameLab!: Label;
  mon!: MonsterCom;
  drops!: VirtualViewList<VoItemData>;
  descLab!: RichTextEx;
  countdownLab!: CustomTimeLab;
  goBtn!: UIButton;
  /**
   * Counts from 1, unlike boss, which is an index into both the server's list and bosslist.
   */
  private layer = 1;
  private boss = 0;
  /**
   * Id of the monster whose model and name are on screen; 0 until the first one is shown.
   */
  private shown = 0;

  override showMask = true;
  override showMaskTips = false;

  protected override start(): void {
    this.countdownLab.setText(`(<color=#30e57c>$1$</color>后归属次数<color=#30e57c>+1</color>)`);
    this.countdownLab.node.on('complete', () => this.countdownLab.countLeft(0), this);
    // The layer is read when this runs, not when the view starts, so the request goes to the tab
    // that is open then.
    const enter = (): void => ElementBoss105.requestIntoScence(SMALL, this.layer);
    this.goBtn.setOnClick(() => request(enter, 's_actor_enter_scene_13'), this);
    this.List.itemClickEvents = [(_, index) => this.choose(index)];
    this.drops.SetCallbacks({ onItemUpdate: showReward });
    this.redrawOn([GameEvent.ELEMENTALSMALLINFO_CHANGE], this.showBosses);
    const today = App.TimeManager.getOpenDay();
    // Layers appear from their show_day on. They may still be locked then, since the tab compares
    // open_day by itself.
    const layers = CFG_ElementBossSmallLayer.getList().filter(({ show_day }) => show_day <= today);
    // Set before setData, so that a selection made while the tabs are filled also arrives here.
    // Position 0 becomes layer 1, which relies on the table listing the layers in order from 1.
    this.bar.onSelectionChanged = (_, position) => this.showLayer(position + 1);
    const tabs = layers.map((row) => ({ row, clickConds: CFG_ElementBossSmallLayerEx.condsOf(row) }));
    // Starts at the layer that suits the player's power, but no further than the last visible one:
    // with 5 tabs and a suitable layer of 7, min(5, 7) - 1 selects index 4.
    this.bar.setData(tabs, Math.min(layers.length, CFG_ElementBossSmallLayerEx.getlayer(manager.getPower())) - 1);
  }

  private get row() {
    return CFG_ElementBossSmallMapShowEx.getCfgByIdAndLayer(manager.getTheme(), this.layer);
  }

  private showLayer(layer: number): void {
    // Must come first: the row getter used for the drops and for the boss reads this field.
    this.layer = layer;
    ElementBoss105.requestBoosInfo1(SMALL, layer);
    this.drops.ShowData(itemsOf(this.row?.drops ?? []));
    this.choose(0);
  }
  private choose(boss: number): void {
    this.boss = boss;
    this.showBosses();
    // With no records yet, the boss waits for the server's first answer, which showBosses then
    // handles.
    if (manager.smallMapBossInfos.length) this.showBoss();
  }

  /** Those of the layer of which the server told last. */
  private showBosses(): void {
    // The manager's order is kept, because a click gives back an index that is also used on
    // bosslist. A time that has already run out, say -3, is shown as 0.
    const rows = manager.smallMapBossInfos.map(({ bossId, leftTime }, i) => ({
      monster: bossId,
      backIn: Math.max(0, leftTime),
      isChosen: i === this.boss,
    }));
    this.List.ShowData(rows, { of: this.layer });
    // Only for the first answer after opening with no records. Later changes redraw the list alone
    // and leave the model as it is.
    if (!this.shown && rows.length) this.showBoss();
  }
  private showBoss(): void {
    this.showClaims();
    // A missing row or index gives 0. That equals the initial value of shown, so nothing is loaded
    // before a real boss is known.
    const chosen = this.row?.bosslist[this.boss] ?? 0;
    // The same monster isn't loaded again, though its claims have been refreshed above.
    if (chosen === this.shown) return;
    this.shown = chosen;
    this.nameLab.string = CFG_Monster_Int.getOrNull(chosen)?.name ?? '';
    void this.mon.loadMonster(chosen, [0, 0, 2.2], undefined, undefined, () => this.mon.clear());
  }

  private showClaims(): void {
    const left = ownNumber(Prop.ElementBossLeftTimes);
    const most = CFG_ElementBossBase.getOrign()?.def_vest_tms ?? 0;
    this.descLab.string = claimsText(left, most);
    // Time runs only while a claim is missing: with 3 of 5 left it counts to the next one, with 5
    // of 5 it is set to 0.
    const wait = left < most ? App.TimeManager.getLeftTimeBySerEnd(ownNumber(Prop.ElementBossNextAddTime)) : 0;
    this.countdownLab.countLeft(wait);
  }
}
