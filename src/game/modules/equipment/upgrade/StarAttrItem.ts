/*
 * Draws one row of a star list in one of three shapes, picked by the key the row carries: heading,
 * opensAt or attr. Each call switches the three parts on or off first and then fills the one that
 * fits. An attribute row shows its present value and, beside it, either the next value or a range
 * text.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { showAttrIcon } from '../../commonComp/attributes/attrIcon';
import type { StarRow } from './starRows';

/** A line of what the stars of something give: an attribute, one that comes later, or the heading of a group. */
export class StarAttrItem extends ItemBase<StarRow> {
  heading!: Node;
  headingLab!: Label;
  locked!: Node;
  lockedLab!: Label;
  open!: Node;
  icon!: ResSprite;
  nameLab!: Label;
  valueLab!: Label;
  arrow!: Node;
  nextLab!: Label;
  newMark!: Node;

  override UpdateItem(row: StarRow, index = 0): void {
    super.UpdateItem(row, index);
    // All three are set on each call, so a cell that is given another kind of row doesn't keep the
    // part it showed before.
    this.heading.active = 'heading' in row;
    this.locked.active = 'opensAt' in row;
    this.open.active = 'attr' in row;
    if ('heading' in row) this.headingLab.string = row.heading;
    else if ('opensAt' in row) this.lockedLab.string = `${row.opensAt}星解锁`;
    else {
      const { attr, next, range = '', color, isNew } = row;
      const { type, value } = attr;
      showAttrIcon(this.icon, type);
      this.nameLab.string = CFG_BuffType.getOrNull(type)?.name ?? ComAttr.getName(type, value);
      this.valueLab.string = ComAttr.formatValue(type, value);
      // Only undefined means that no next value exists: a next of 0 is still printed, with the
      // arrow.
      this.nextLab.string = next === undefined ? range : ComAttr.formatValue(type, next);
      this.arrow.active = next !== undefined;
      // Without a colour of its own the row goes back to the defaults, which also wipes the colour
      // of an earlier row.
      this.nameLab.node.color = color ?? 0xd3d8de;
      this.valueLab.node.color = color ?? ColorUtils.WHITE;
      this.nextLab.node.color = color ?? ColorUtils.GREEN;
      // The mark stands in place of the sign.
      this.newMark.active = !!isNew;
      this.icon.node.active = !isNew;
    }
  }
}
