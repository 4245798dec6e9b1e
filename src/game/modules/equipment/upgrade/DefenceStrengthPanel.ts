/*
 * Runs the strengthening panel for defence slots, with a row of cells to choose from. The
 * inherited slot is the shared state: choose sets it, marks the cell and has showSlot draw the
 * rest. After a successful step onStronger moves on to the slot that nextSlot names, so repeated
 * taps spread the levels.
 */
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BEAT, blow } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { sweepRows } from '../../commonComp/attributes/AttrHaveNextCell';
import { EquipmentManager } from '../model/EquipmentManager';
import type { EquipmentItem } from '../view/EquipmentItem';
import { SlotStrengthPanel } from './SlotStrengthPanel';

/**
 * cells, the red point numbers and nextSlot's ties all follow this order.
 */
const SLOTS = StdItemType.DEFEND_BAG_TYPES;
const manager = EquipmentManager.instance;

/** The nine slots of armour and jewellery. After each step the weakest one that can be strengthened comes next. */
export class DefenceStrengthPanel extends SlotStrengthPanel {
  /** In the order of the slots. */
  cells: EquipmentItem[] = [];
  /** The outline of the chosen slot. */
  slotIcon!: ResSprite;

  protected override onLoad(): void {
    // Gives nextSlot something to fall back on and showCell a slot to compare with before the
    // first choice is made.
    this.slot = SLOTS[0]!;
    this.cells.forEach((cell, i) => {
      cell.setSelectCallBack(() => this.choose(SLOTS[i]!));
      cell.setRedPointType(RedPointType.DEFEND_UPGRADE_ITEM, i);
    });
  }

  protected override updateView(): void {
    // The cells are filled before choosing, as choose changes just their selection.
    for (const slot of SLOTS) this.showCell(slot);
    this.choose(this.nextSlot());
  }

  protected override holds(slot: number): boolean {
    return StdItemType.isDefend(slot);
  }

  /** The player may have turned to another slot meanwhile. */
  protected override onStronger(slot: number): void {
    this.showCell(slot);
    const next = this.nextSlot();
    // When the slot stays the same, the inherited handling is enough; the steps below are for
    // moving to another one.
    if (next === this.slot) return super.onStronger(slot);
    // Comes before choose, which hands the action another cell as its thing.
    this.action.rise();
    this.choose(next);
    // These effects run after choose has drawn the next slot, so they play over its level and
    // rows.
    blow(this.level.arrow, BEAT);
    sweepRows(this.attrs);
  }

  private showCell(slot: number): void {
    const cell = this.cells[SLOTS.indexOf(slot)]!;
    const piece = manager.getWearEqDataByType(slot);
    cell.setData(piece);
    // The slot's outline shows just while no piece is worn there.
    cell.setShadowType(slot, !piece);
    cell.setSelect(slot === this.slot);
  }

  /**
   * Looks only at slots with a red point, and stays at the current slot if there are none. The
   * comparison is strict, so the earlier slot wins a tie: levels 5, 3, 3 give the second.
   */
  private nextSlot(): number {
    const waiting = SLOTS.filter((slot) => manager.getEquipStrongRed(slot));
    const level = (slot: number): number => manager.getEquipGridStrong(slot);
    return waiting.reduce((best, slot) => (level(slot) < level(best) ? slot : best), waiting[0] ?? this.slot);
  }

  private choose(slot: number): void {
    this.slot = slot;
    this.cells.forEach((cell, i) => cell.setSelect(SLOTS[i] === slot));
    this.action.thing = this.cells[SLOTS.indexOf(slot)]!.node;
    this.slotIcon.setSpriteFrame(Bundles.KIT, `icon_bb_${StringUtils.getIdStr(slot)}`);
    this.showSlot();
  }
}
