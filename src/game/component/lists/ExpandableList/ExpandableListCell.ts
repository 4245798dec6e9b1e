/*
 * Holds the item of a cell and draws its common parts. A subclass says which label carries the
 * text and, in `UpdateItem`, unpacks the row and calls `show`.
 */
import type { Label } from '../../../../engine/components/Label';
import type { ListCell } from '../../../../framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '../../buttons/UIButton';
import type { ResSprite } from '../../pictures/ResSprite';
import type { ExpandableItem, ExpandableRow } from './ExpandableListTypes';

/** What the headers and the rows of an expandable list share: a text, maybe an icon, and a red dot. */
export abstract class ExpandableListCell<Item extends ExpandableItem>
  extends UIButton
  implements ListCell<ExpandableRow>
{
  icon: ResSprite | null = null;
  mData: Item | null = null;
  protected abstract readonly text: Label | null;

  abstract UpdateItem(row: ExpandableRow): void;

  getItemData(): Item | null {
    return this.mData;
  }

  setSelected(selected: boolean): void {
    this.checked = selected;
  }

  /**
   * The item is stored first, because `updateRedPoint` reads it from there and can then also be
   * called alone. A missing text empties the label, so a reused cell doesn't keep the old one.
   */
  protected show(data: Item): void {
    this.mData = data;
    if (this.text) this.text.string = data.text ?? '';
    if (data.icon && data.iconBundle) this.icon?.setSpriteFrame(data.iconBundle, data.icon);
    this.updateRedPoint();
  }

  updateRedPoint(): void {
    this.changeRedPoint(this.mData?.redType, this.mData?.redParam);
  }
}
