/*
 * Sizes a tip box to the text that explains an attribute and has BaseTip place it by the margin
 * and position given.
 */
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';

const BORDERS = 44;

/** Explains an attribute, beside it. */
export class proDetailView extends BaseView<DataOf<typeof ViewId.PRO_DETAIL_VIEW>> {
  itemnode!: Node;
  lab!: Label;

  protected override start(): void {
    const { data, margin, position } = this.viewData;
    const { itemnode, lab } = this;
    lab.string = data.comment;
    // A text 60 high makes a box of 60 + 44 = 104. The height is set before initPosUD, which gets
    // the box to place it.
    itemnode.height = ViewUtil.calTextHeight(lab, data.comment, lab.wrap) + BORDERS;
    this.getComponent(BaseTip)!.initPosUD(itemnode, margin, position);
  }
}
