/*
 * Lets the base cell write its number, then puts a plus before it: 120 reads +120.
 */
import { BaseAttrCell } from '../../commonComp/BaseAttrCell';

/** What something new gives. */
export class GainCell extends BaseAttrCell {
  override UpdateItem(...entry: Parameters<BaseAttrCell['UpdateItem']>): void {
    super.UpdateItem(...entry);
    this.labNum.string = `+${this.labNum.string}`;
  }
}
