/*
 * Shows the header of a group with its title and arrow. A row goes through `initView`, which draws
 * it as closed, and then gets its real state.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ExpandableListCell } from './ExpandableListCell';
import type { ExpandableGroup, ExpandableRow } from './ExpandableListTypes';

/** The header of a group. Its arrow points down while the group is closed, and up while it is open. */
export class ExpandableListGroupItem extends ExpandableListCell<ExpandableGroup> {
  titleLabel: Label | null = null;
  arrowNode: Node | null = null;
  private mIndex = -1;

  protected get text(): Label | null {
    return this.titleLabel;
  }

  UpdateItem({ data, groupIndex, isOn }: ExpandableRow): void {
    this.initView(data, groupIndex);
    // Must follow `initView`, which turns the arrow back to closed.
    this.updateArrow(isOn);
    this.checked = isOn;
  }

  initView(data: ExpandableGroup, groupIndex: number): void {
    this.mIndex = groupIndex;
    this.show(data);
    this.updateArrow(false);
  }

  updateArrow(isOpen: boolean): void {
    if (!this.arrowNode) return;
    // A group without children has no arrow. This reads `mData`, so `show` has to come first.
    this.arrowNode.active = !!this.mData?.children?.length;
    this.arrowNode.scaleY = isOpen ? -1 : 1;
  }

  getItemIndex(): number {
    return this.mIndex;
  }
}
