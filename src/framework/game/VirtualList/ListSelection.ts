import type { Node } from '../../../engine/node/Node';
import { type ListCell, SelectionMode } from './VirtualListTypes';
import { shiftForInsert, shiftForRemove } from './VirtualListUtils';

interface SelectingList {
  readonly selectionMode: SelectionMode;
  readonly allowSingleToggle: boolean;
  GetTotalItemCount(): number;
  GetItemNode(index: number): Node | null;
  /** Says that an item was selected, or isn't any more. */
  tellSelection(index: number, selected: boolean): void;
}

/** Which items of a list are selected. They stay so while they are out of sight. */
export class ListSelection {
  /** In the order in which they were selected. */
  readonly indices = new Set<number>();
  /** −1 for none. */
  last = -1;

  constructor(private readonly list: SelectingList) {}

  click(index: number): void {
    const { selectionMode, allowSingleToggle } = this.list;
    const isSelected = this.indices.has(index);
    if (selectionMode !== SelectionMode.SINGLE || allowSingleToggle || !isSelected) this.set(index, !isSelected);
  }

  set(index: number, selected: boolean): void {
    const { list, indices, last } = this;
    if (list.selectionMode === SelectionMode.NONE || index < 0 || index >= list.GetTotalItemCount()) return;
    if (indices.has(index) === selected) return;
    if (selected) {
      if (list.selectionMode === SelectionMode.SINGLE && last >= 0) this.set(last, false);
      indices.add(index);
      this.last = index;
    } else {
      indices.delete(index);
      if (last === index) this.last = -1;
    }
    this.show(index);
    list.tellSelection(index, selected);
  }

  /** With a word to the listeners for each. */
  clearAll(): void {
    const before = [...this.indices];
    this.forget();
    for (const index of before) {
      this.show(index);
      this.list.tellSelection(index, false);
    }
  }

  /** Silently, for other items. */
  forget(): void {
    this.indices.clear();
    this.last = -1;
  }

  show(index: number): void {
    const cell = this.list.GetItemNode(index);
    if (!cell || this.list.selectionMode === SelectionMode.NONE) return;
    const selected = this.indices.has(index);
    cell.__virtual_list_selected__ = selected;
    for (const component of cell.components) (component as ListCell).SetSelected?.(selected);
  }

  shiftForInsert(at: number): void {
    shiftForInsert(this.indices, at);
    if (this.last >= at) this.last++;
  }

  shiftForRemove(at: number): void {
    shiftForRemove(this.indices, at);
    if (this.last === at) this.last = -1;
    else if (this.last > at) this.last--;
  }
}
