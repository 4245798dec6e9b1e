import { ItemBase } from '../../../component/base/ItemBase';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagItemType, type bagItem } from '../../commonComp/cells/bagItem';

/** A relic that the player could sell, or an empty place. A tap offers it. */
export class AuctionGoods extends ItemBase<VoItemData | null> {
  cell!: bagItem;

  override UpdateItem(item: VoItemData | null, index = 0): void {
    super.UpdateItem(item, index);
    this.cell.node.active = !!item;
    if (item) this.cell.initForAuction(item, false, BagItemType.normal);
  }
}
