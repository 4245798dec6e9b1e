/*
 * Fills one row of an attribute list from an entry's type and value. The name is looked up in
 * CFG_BuffType, the number is formatted by ComAttr for that type, and showAttrIcon sets the
 * picture.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showAttrIcon } from './attrIcon';

/** A row of a list of attributes. */
export class BaseAttrCell extends ItemBase<AttrEntry> {
  labName!: Label;
  labNum!: Label;
  icon: ResSprite | null = null;

  override UpdateItem(entry: AttrEntry, index?: number): void {
    super.UpdateItem(entry, index);
    const { type, value } = entry;
    // A type without a row in the table leaves the text the label already has.
    this.labName.string = CFG_BuffType.getOrNull(type)?.name ?? this.labName.string;
    this.labNum.string = ComAttr.formatValue(type, value);
    showAttrIcon(this.icon, type);
  }
}
