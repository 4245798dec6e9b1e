import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/bagItem';

/** Something that lies in the gift, and how much of it. */
export class BargainShowItem extends ItemBase<VoItemData> {
  item!: bagItem;
  countLab!: Label;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    this.item.initForShow(item, true, { showNum: false });
    this.countLab.string = `X${item.count}`;
  }
}
