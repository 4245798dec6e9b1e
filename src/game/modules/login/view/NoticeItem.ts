/*
 * Fills one row of the notice list with a title and a red mark. The mark lights only where isRed
 * is exactly true, so an absent flag counts as read.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Notice } from '../../../../manager/Player';
import { ItemBase } from '../../../component/base/ItemBase';

/** The title of a notice. */
export class NoticeItem extends ItemBase<Notice> {
  title!: Label;
  redPoint!: Node;

  override UpdateItem(notice: Notice, index = 0): void {
    super.UpdateItem(notice, index);
    this.title.string = notice.title;
    this.redPoint.active = notice.isRed === true;
  }
}
