/*
 * Draws one item of the gift as a cell, framed by its quality, with the amount in a label of its
 * own.
 */
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import { prizeFrame } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';

/** Something that lies in the gift, and how much of it. */
export class BargainShowItem extends ItemBase<VoItemData> {
  item!: bagItem;
  countLab!: Label;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    // The cell's own number is off because countLab shows it, 5 pieces as X5.
    this.item.initForShow(item, true, { showNum: false, frame: prizeFrame(item.getQuality()) });
    this.countLab.string = `X${item.count}`;
  }
}
