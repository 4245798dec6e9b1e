/*
 * Shows what one new star has brought to a collectible. The opening data carries the star count
 * from before the rise, so the rows for val and val + 1 are read and compared. Picture, stars, the
 * text of the milestone and the list of attributes are all filled once in start.
 */
import { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { bringRows, type GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { grownAttrs } from '../../commonComp/attributes/growingAttrs';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { showPicture, starRow } from '../model/collectibles';

/** The first star of a colour gives something besides. */
const TIER = 5;

/** A collectible has a new star. */
export class CollectionUpPreview extends BaseView<ViewData[typeof ViewId.COLLECTIONUPPREVIEW_VIEW]> {
  imag!: ResSprite;
  stars!: CollectionStarCell;
  list!: VirtualViewList<GrowingAttr>;
  labNode!: Node;
  lab!: RichTextEx;

  override showMask = true;
  override maskOpacity = 217;
  override canClickBgClose = true;

  protected override start(): void {
    const { id, val } = this.viewData.data;
    // With val 4 these are the rows of stars 4 and 5. Either may be missing, which is why they are
    // read with ?. below.
    const [before, now] = [starRow(id, val), starRow(id, val + 1)];
    if (CFG_CollectionItemsEx.getOrNull(id)) showPicture(this.imag, id);
    this.stars.rise(val + 1);
    // True when the new star opens a colour: val 0 leads to star 1 and val 5 to star 6, while val
    // 4 leads to star 5, which still belongs to the first colour.
    this.labNode.active = val % TIER === 0;
    this.lab.string = markup`<color=#EFD858>星级属性 </color>${now?.desc1 ?? ''}`;
    this.list.ShowData(grownAttrs(before?.attr, now?.attr));
    bringRows(this.list);
  }
}
