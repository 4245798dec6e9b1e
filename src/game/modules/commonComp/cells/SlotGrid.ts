import { CFG_Bag } from '../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { CellStore } from '../../../../framework/game/VirtualList/CellStore';
import { type CellTemplate, ItemAppearAnimType } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BagListItemType } from '../../bag/model/BagListDefind';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagLockItem } from './BagLockItem';
import { bagItem } from './bagItem';

const FADE = { type: ItemAppearAnimType.FadeIn, duration: 0.15, staggerDelay: 0 } as const;

/** A cell of the grid: an item, the number of a place that can be bought, or a free place. */
type Slot = VoItemData | number | null;

function typeOf(slot: Slot): BagListItemType {
  if (slot === null) return BagListItemType.BagNullItem;
  return typeof slot === 'number' ? BagListItemType.BagLockItem : BagListItemType.BagItem;
}

/** Items, then the places that are free, then those that can be bought. */
export function slotsOf(bag: number, items: readonly VoItemData[], taken = items.length): Slot[] {
  const size = BagManager.instance.getMaxNum(bag);
  const most = CFG_Bag.getOrNull(bag + 1)?.max ?? size;
  const free = new Array<null>(Math.max(0, size - taken)).fill(null);
  return [...items, ...free, ...Array.from({ length: Math.max(0, most - size) }, (_, i) => i)];
}

interface SlotCells<Template> {
  readonly item: Template;
  readonly locked: Template;
  readonly free: Template;
}

function deselect(cell: Node): void {
  cell.getComponentInChildren(bagItem)?.SetSelected(false);
}

/** For bags that are opened all the time: their cells wait for the next one. */
export const keptCells = ({ item, locked, free }: SlotCells<Prefab>): SlotCells<CellStore> => ({
  item: CellStore.of(item, deselect),
  locked: CellStore.of(locked),
  free: CellStore.of(free),
});

/** Shows slots in a grid. `show` fills the cell of an item. Of a grid that stays, the cells in view are filled anew. */
export class SlotGrid {
  private slots: readonly Slot[] = [];
  private bag = 0;

  constructor(
    private readonly list: VirtualViewList,
    cells: SlotCells<CellTemplate>,
    private readonly show: (cell: bagItem, item: VoItemData) => void,
  ) {
    list.RegisterTemplate(BagListItemType.BagItem, cells.item, true);
    list.RegisterTemplate(BagListItemType.BagLockItem, cells.locked);
    list.RegisterTemplate(BagListItemType.BagNullItem, cells.free);
    list.SetCallbacks({ onItemUpdate: (cell, index) => this.fill(cell, index) });
    list.SetItemAppearAnimation(FADE);
  }

  setSlots(bag: number, slots: readonly Slot[], stays: boolean): void {
    this.bag = bag;
    this.slots = slots;
    const types = slots.map(typeOf);
    if (stays) this.list.UpdateDataSource(types, [], true);
    else this.list.ReloadData(types, [], { frameLoading: false });
  }

  private fill(cell: Node, index: number): void {
    const slot = this.slots[index];
    if (typeof slot === 'number') {
      const lock = cell.getComponent(BagLockItem);
      lock?.setBagType(this.bag);
      lock?.setIndex(slot);
    } else if (slot) {
      const shown = cell.getComponentInChildren(bagItem);
      if (shown) this.show(shown, slot);
    }
  }
}
