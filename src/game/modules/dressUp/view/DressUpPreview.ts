import { CFG_DressUpStarEx } from '../../../../config/newCfg/growth/CFG_DressUpStarEx';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { GrowingAttr } from '../../commonComp/AttrHaveNextCell';
import type { CollectionStarCell } from '../../commonComp/CollectionStarCell';

/** What a look has gained with its new star. */
export class DressUpPreview extends BaseView<ViewData[typeof ViewId.DRESSUPPREVIEW_VIEW]> {
  startNode!: CollectionStarCell;
  list!: VirtualViewList<GrowingAttr>;

  protected override start(): void {
    const { id, lv: star } = this.viewData.data;
    const before = CFG_DressUpStarEx.getCfgByLv(id, star - 1)?.attr ?? [];
    const attrs = CFG_DressUpStarEx.getCfgByLv(id, star)?.attr ?? [];
    this.startNode.UpdateStar(star);
    this.list.ShowData(
      attrs.map(({ type, value }, i) => ({ type, value: before[i]?.value ?? 0, nextValue: value, isShowNext: true })),
    );
  }
}
