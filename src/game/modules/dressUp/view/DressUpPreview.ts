/*
 * Compares the attributes of a look at its new star with those of the star before, and lets the
 * new star and the rows make their entrance.
 */
import { CFG_DressUpStarEx } from '../../../../config/newCfg/growth/CFG_DressUpStarEx';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { bringRows, type GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { grownAttrs } from '../../commonComp/attributes/growingAttrs';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';

/** What a look has gained with its new star. */
export class DressUpPreview extends BaseView<ViewData[typeof ViewId.DRESSUPPREVIEW_VIEW]> {
  startNode!: CollectionStarCell;
  list!: VirtualViewList<GrowingAttr>;

  protected override start(): void {
    const { id, lv: star } = this.viewData.data;
    // For star 3 these are the attributes of stars 2 and 3. A star without a row gives undefined
    // instead of an error.
    const [before, now] = [star - 1, star].map((lv) => CFG_DressUpStarEx.getCfgByLv(id, lv)?.attr);
    this.startNode.rise(star);
    this.list.ShowData(grownAttrs(before, now));
    // Comes after ShowData, as it works on the rows of the filled list.
    bringRows(this.list);
  }
}
