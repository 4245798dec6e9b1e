/*
 * Shows one child item and remembers its position. When a row arrives, `UpdateItem` stores the two
 * indexes, draws the item and then sets the checked state from the row.
 */
import type { Label } from '../../../../engine/components/Label';
import { ExpandableListCell } from './ExpandableListCell';
import type { ExpandableItem, ExpandableRow } from './ExpandableListTypes';

/** A row of an open group. */
export class ExpandableListChildItem extends ExpandableListCell<ExpandableItem> {
  textLabel: Label | null = null;
  /**
   * Both indexes are -1 until the first row arrives, and change whenever the cell gets another
   * row.
   */
  private mGroupIndex = -1;
  private mChildIndex = -1;

  protected get text(): Label | null {
    return this.textLabel;
  }

  UpdateItem({ data, groupIndex, childIndex, isOn }: ExpandableRow): void {
    this.initView(data, groupIndex, childIndex);
    this.setSelected(isOn);
  }

  initView(data: ExpandableItem, groupIndex: number, childIndex: number): void {
    this.mGroupIndex = groupIndex;
    this.mChildIndex = childIndex;
    this.show(data);
  }

  getGroupIndex(): number {
    return this.mGroupIndex;
  }

  getChildIndex(): number {
    return this.mChildIndex;
  }
}
