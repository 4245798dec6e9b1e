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

  protected show(data: Item): void {
    const { redType, redParam } = this.mData ?? {};
    this.mData = data;
    if (this.text) this.text.string = data.text ?? '';
    if (data.icon && data.iconBundle) this.icon?.setSpriteFrame(data.iconBundle, data.icon);
    if (data.redType !== redType || data.redParam !== redParam) this.updateRedPoint();
  }

  /** The dot of an earlier row goes. A new one shows at once whether something waits. */
  updateRedPoint(): void {
    this.unbindAllRedPoints();
    const dot = this.node.getChildByName('_redPoint_');
    if (dot) dot.active = false;
    if (this.mData?.redType) this.bindRedType(this.mData.redType, this.mData.redParam);
  }
}
