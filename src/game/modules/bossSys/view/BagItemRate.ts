/*
 * Draws one drop of a boss as an item cell with a small tag that tells whether it is likely or
 * certain.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';

export interface Drop {
  readonly item: VoItemData;
  /** 1: perhaps, 2: always. */
  readonly tag: number;
}

const TAGS: Readonly<Record<number, string>> = { 1: '概率', 2: '必掉' };

/** Something that a boss leaves behind, and how surely. */
export class BagItemRate extends ItemBase<Drop> {
  item!: bagItem;
  tag!: Node;
  tagLab!: Label;

  override UpdateItem(drop: Drop, index = 0): void {
    super.UpdateItem(drop, index);
    this.item.initForShow(drop.item, true);
    // A tag without an entry in TAGS, such as 0, hides the mark. Both fields are set on every
    // update, so nothing stays from the previous drop.
    const text = TAGS[drop.tag] ?? '';
    this.tag.active = !!text;
    this.tagLab.string = text;
  }
}
