import { ColorUtils } from '../../../utils/ColorUtils';
import { BaseAttrCell } from './BaseAttrCell';

/** The same in lists that stand side by side: what the next level gives is green. */
export class AttrCell extends BaseAttrCell {
  private isNext = false;

  set setFlag(isNext: boolean) {
    this.isNext = isNext;
  }

  override UpdateItem(...entry: Parameters<BaseAttrCell['UpdateItem']>): void {
    super.UpdateItem(...entry);
    if (this.isNext) this.labNum.node.color = ColorUtils.GREEN;
  }
}
