/*
 * Shows the worn relics slot by slot and asks the server to raise the blessing of the chosen one.
 * Everything on screen follows from one slot number: choosing a slot redraws the cells, the stage,
 * the attributes, the two guards, the price and the possible results. A tap checks coins and
 * guards before the request goes out, and changes nothing by itself. The answer comes back as an
 * event, which plays the matching result first and redraws the slot half a second later.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_EquipRelicBlessCfg } from '../../../../config/newCfg/equipment/CFG_EquipRelicBlessCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { mergeSameItem } from '../../../../manager/global/items';
import { ownNumber } from '../../../../manager/ownNumber';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { NEED_WHITE, PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import { EquipmentManager } from '../model/EquipmentManager';
import type { EquipmentItem } from '../view/EquipmentItem';
import { BlessResultItem, DAMAGED, type Outcome } from './BlessResultItem';
import type { PieceStage } from './PieceStage';
import type { Protection } from './Protection';

const SLOTS = StdItemType.GOD_BAG_TYPES;
/** The player sees what has come of it before everything changes. */
const RESULT_SECONDS = 0.5;
/** A second tap within this time is part of the first. */
const TAP_MS = 500;
const manager = EquipmentManager.instance;

/** Blesses a relic that is worn. It may go wrong. */
export class RelicBlessPanel extends BComponent {
  /** In the order of the slots. */
  cells: EquipmentItem[] = [];
  stage!: PieceStage;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  results!: VirtualViewList<Outcome>;
  levelGuard!: Protection;
  itemGuard!: Protection;
  action!: GrowthAction;
  btnBag!: UIButton;
  details!: Node;
  empty!: Node;
  private slot = SLOTS[0]!;

  protected override onLoad(): void {
    this.btnBag.setOnClick(() => App.ViewManager.show(ViewId.BAG_VIEW, []), this);
    this.action.setOnTap(this.onClickUpgrade, this, TAP_MS);
    this.action.thing = this.stage.flash.node;
    this.levelGuard.missing = markup`祝福保护券不足`;
    this.itemGuard.missing = markup`装备护券不足`;
    // Switching a guard changes only which outcomes count as protected, so the results alone are
    // drawn again.
    this.levelGuard.changed = this.itemGuard.changed = () => this.showResults();
    // Cells and SLOTS are matched by index here and in choose(), so both must keep the same order
    // and there can't be more cells than slots.
    this.cells.forEach((cell, i) => {
      cell.setSelectCallBack(() => this.choose(SLOTS[i]!));
      cell.setRedPointType(RedPointType.RILIC_UPGRADE_ITEM, i);
    });
    this.listen(GameEvent.EQUIPMENT_RELIC_BLESS_UPDATE, this.onRetUpdate);
    // The slot stays chosen when something is taken off; drawing it again turns to the empty state
    // if its relic is gone.
    this.listen(GameEvent.EQUIPMENT_OFF, () => this.choose(this.slot));
    this.listenOwn([Prop.Coin, Prop.StarCoin], this.showRed);
  }

  protected override start(): void {
    this.updateView();
  }
  protected override onEnable(): void {
    // Does nothing until start() has run, so the first showing is drawn once. Later ones pick the
    // slot afresh.
    if (this.life.started) this.updateView();
  }

  private updateView(): void {
    this.choose(this.nextSlot());
  }

  /** The one with the lowest blessing that can be raised. */
  private nextSlot(): number {
    const waiting = SLOTS.filter((slot) => manager.getRelicBlessRed(slot));
    // Read without a test for null, so getRelicBlessRed() has to be false for a slot with nothing
    // in it.
    const level = (slot: number): number => manager.getWearEqDataByType(slot)!.blessLv;
    // Only a strictly lower level wins, so a tie keeps the earlier slot: levels 3, 2 and 2 give
    // the second one. If none is waiting, reduce() hands back its start value, the slot shown now.
    return waiting.reduce((best, slot) => (level(slot) < level(best) ? slot : best), waiting[0] ?? this.slot);
  }

  /**
   * The row one level above the relic's own, for level 4 the row of 5. Prices, guard costs and
   * outcomes are all read from it. It is empty without a relic or without a further level.
   */
  private get next(): CFG_EquipRelicBlessCfg | null {
    const relic = manager.getWearEqDataByType(this.slot);
    return relic && CFG_EquipRelicBlessCfg.getByKeys(relic.blessLv + 1);
  }

  /**
   * Also called to refresh the slot already shown, so it must not return early when the slot is
   * the same.
   */
  private choose(slot: number): void {
    this.slot = slot;
    this.cells.forEach((cell, i) => {
      const relic = manager.getWearEqDataByType(SLOTS[i]!);
      cell.setData(relic);
      cell.setShadowType(SLOTS[i]!, !relic);
      cell.setSelect(SLOTS[i] === slot);
    });
    const relic = manager.getWearEqDataByType(slot);
    this.stage.setPiece(relic, slot);
    this.details.active = !!relic;
    this.empty.active = !relic;
    if (!relic) return;
    const { blessLv: level } = relic;
    const { next } = this;
    this.level.setLevel(level, !!next);
    // At level 0 the row of level 1 stands in for the current one, and the last argument tells
    // growingAttrs() that it isn't reached yet.
    this.attrs.UpdateData(
      growingAttrs(CFG_EquipRelicBlessCfg.getByKeys(Math.max(1, level))?.attr, next?.attr, level > 0),
    );
    // Both guards need their cost before showResults() runs: setCost() may switch a guard off
    // without calling changed, and the results read isOn. Without a next level both are hidden.
    this.levelGuard.setCost(next?.lv_protect);
    this.itemGuard.setCost(next?.item_protect);
    if (next) {
      this.action.setCosts(next.consume, NEED_WHITE);
      // The first entry is the coins. It is drawn again in its own style, which has to come after
      // setCosts().
      this.action.prices[0]!.setData(next.consume[0], PRICE_ALONE);
    } else this.action.setDone();
    this.showResults();
    this.showRed();
  }

  private showResults(): void {
    const { levelGuard, itemGuard } = this;
    // A damaged outcome is covered by the item guard alone, any other by the level guard and only
    // if its value is below 0. With just the level guard on, -1 is marked while 0 and 1 are not.
    // Each outcome is spread into a new object, so the mark never lands in the config row.
    this.results.UpdateData(
      (this.next?.result ?? []).map((outcome) => ({
        ...outcome,
        isProtected: outcome.type === DAMAGED ? itemGuard.isOn : outcome.value < 0 && levelGuard.isOn,
      })),
    );
  }

  private showRed(): void {
    this.action.setRed(manager.getRelicBlessRed(this.slot));
  }

  private onClickUpgrade(): unknown {
    const relic = manager.getWearEqDataByType(this.slot);
    if (!relic) return;
    const { next, levelGuard, itemGuard } = this;
    if (!next) return App.showTip(markup`已强化到最大等级${CFG_EquipRelicBlessCfg.getMaxLv()}`);
    const [coins, blessings] = next.consume;
    if (coins && ownNumber(coins.type) < coins.count) return App.showTip('金币不足');
    // Tested by itself first, so that the tip can name the guard that is lacking.
    if (!GlobalFunc.checkIsEnough(levelGuard.chosen)[0]) return App.showTip(levelGuard.missing);
    // Both may take of the same thing.
    const price = mergeSameItem([...levelGuard.chosen, ...itemGuard.chosen].map((one) => ({ ...one })));
    // The level guard has passed alone, so a failure now is put down to the item guard. If each
    // takes 2 of the same item and the player has 3, the first test passes and the merged 4 fails
    // here.
    if (!GlobalFunc.checkIsEnough(price)[0]) return App.showTip(itemGuard.missing);
    const guards = { lv_protect: levelGuard.isOn, item_protect: itemGuard.isOn };
    return afford(blessings ?? [], TIPS_TYPE.default, () =>
      request(() => Equip9.sendRelicBless(relic.itemType, guards), 's_relic_bless_ret_7'),
    );
  }

  private onRetUpdate(hasRisen: boolean, type: number, value: number): void {
    for (const node of this.results.GetVisibleItems().values()) {
      // A damaged outcome is known by its type. Others must match in value too, as outcomes of one
      // type may differ in it.
      const item = node.getComponent(BlessResultItem);
      if (item?.mData?.type === type && (type === DAMAGED || item.mData.value === value)) item.playAnim();
    }
    if (hasRisen) this.action.rise(null, this.attrs);
    // choose() fills the list with the results of the level now reached, so calling it at once
    // would take away the cells that are playing. It draws whichever slot is chosen when the time
    // is up, and level.rise() follows it because choose() sets the level.
    this.scheduleOnce(() => {
      this.choose(this.slot);
      if (hasRisen) this.level.rise();
    }, RESULT_SECONDS);
  }
}
