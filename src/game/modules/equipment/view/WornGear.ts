import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { frame } from '../../../../engine/node/frame';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { CellStore } from '../../../../framework/game/VirtualList/CellStore';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import { EquipmentItem } from './EquipmentItem';

const WEAPON = 0;
const ARMOUR = 6;
/** The slots of each group of cells. */
const GROUPS = [
  StdItemType.DEFEND_BAG_TYPES.slice(0, ARMOUR),
  StdItemType.DEFEND_BAG_TYPES.slice(ARMOUR),
  StdItemType.GOD_BAG_TYPES,
] as const;

/** Around the hero: what he wears. The cells come one by one, so that the window opens at once. */
export class WornGear extends BComponent {
  weaponItem!: EquipmentItem;
  /** Armour, jewellery and relics. */
  layouts: Node[] = [];
  prefabs: readonly Prefab[] = [];
  private readonly cells = new Map<number, EquipmentItem>();
  /** Groups that aren't complete yet. */
  private loading = GROUPS.length;

  protected override onLoad(): void {
    frame.keepers.add(this);
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.updateEquips);
    this.listen(GameEvent.EQUIPMENT_RELIC_STRAIGHT_UP_UPDATE, this.updateEquips);
    this.listen(GameEvent.EQUIPMENT_RELIC_BLESS_EXCHANGE_UPDATE, this.updateEquips);
    this.cells.set(WEAPON, this.weaponItem);
    this.show(WEAPON, this.weaponItem, null);
    GROUPS.forEach((slots, group) => {
      this.frameLoadItems(
        slots,
        (slot) => this.addCell(group, slot),
        () => {
          this.loading--;
          this.updateEquips();
        },
      );
    });
  }

  /** For the engine: the cells wait for the next window with the hero. */
  keep(): void {
    this.cells.delete(WEAPON);
    GROUPS.forEach((slots, group) => {
      for (const slot of slots.toReversed()) {
        const cell = this.cells.get(slot);
        if (cell?.isValid) CellStore.of(this.prefabs[group]!).give(cell.node);
      }
    });
    this.cells.clear();
  }

  private addCell(group: number, slot: number): void {
    const cell = this.layouts[group]!.addChild(CellStore.of(this.prefabs[group]!).take()).getComponent(EquipmentItem)!;
    cell.setIsInBag(true); // its tip offers to take it off
    this.cells.set(slot, cell);
    this.show(slot, cell, null);
  }

  /** Once, when all cells are there. */
  private updateEquips(): void {
    if (this.loading) return;
    for (const [slot, cell] of this.cells) {
      const piece = neighbours.EquipmentManager.getWearEqDataByType(slot);
      if (piece || cell.mData) this.show(slot, cell, piece); // others stay empty
    }
  }

  private show(slot: number, cell: EquipmentItem, piece: Parameters<EquipmentItem['UpdateItem']>[0]): void {
    cell.UpdateItem(piece);
    cell.setShadowType(slot, !piece);
    cell.updateStrongLv(slot);
  }
}
