/*
 * Shows a collectible with the highest star and level that the constants allow, without asking
 * what the player owns. The id comes from the item record, and its config row has to exist, or the
 * view closes again. Face, stars, attributes and milestones are then all filled from the same star
 * count, so they agree with each other.
 */
import { CFG_CollectionBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_CollectionStarEx, type Milestone } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { Logger } from '../../../../framework/log/Logger';
import type { ItemRecord } from '../../../../manager/global/ItemRecord';
import { BaseView } from '../../../component/base/BaseView';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { ALONE, type CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { starRow } from '../model/collectibles';
import type { CollectionFace } from './CollectionFace';

/** A collectible as it is at its best, whoever has it. */
export class CollectionUpTipView extends BaseView<{ readonly data: ItemRecord }> {
  face!: CollectionFace;
  stars!: CollectionStarCell;
  attrList!: VirtualViewList<GrowingAttr>;
  starList!: VirtualViewList<Milestone>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const id = this.viewData.data.collectionId;
    const item = CFG_CollectionItemsEx.getOrNull(id);
    // Nothing below can be drawn without the config row, so an unknown id is logged and the view
    // closes before any part is filled.
    if (!item) {
      Logger.error(`藏品表中没有找到id为${id}的藏品`);
      return this.close();
    }
    const { star_lv_max: stars, lv_max: level } = CFG_CollectionBase.getConstants();
    // The row of the last star supplies both price and attributes. If it is missing, the price
    // falls back to 0.
    const best = starRow(id, stars);
    this.face.show(item, { stars, level, price: best?.price ?? 0, allDigits: true });
    this.stars.UpdateStar(stars, ALONE, false);
    // There is nothing beyond the best, so null stands in the place of the next attributes, as
    // CollectionUpView does when a star has no successor to show.
    this.attrList.ShowData(growingAttrs(best?.attr, null));
    this.starList.ShowData(CFG_CollectionStarEx.getCfg(id, stars));
  }
}
