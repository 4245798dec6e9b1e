/*
 * Lets the player activate a collectible, raise its stars and raise its levels. What is drawn
 * comes from ownedOf, read anew at each use, so the view keeps no copy of stars or level that
 * could grow stale. showAll draws the whole view and ends with showRed, which also runs alone when
 * only the means to pay have changed. raiseStar and raiseLevel read the state again, check the
 * cost through afford and then send the request.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_CollectionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_CollectionLvLibEx } from '../../../../config/newCfg/growth/CFG_CollectionLvLibEx';
import { CFG_CollectionStarEx, type Milestone } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { CollectionStrategy } from '../../../data/gains';
import { Misc15 } from '../../../net/protocol/Misc15';
import { requestRecord } from '../../../net/protocol/request';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { ALONE, BESIDE } from '../../commonComp/growth/CollectionStarCell';
import { type GrowthPage, StarAndLevelView } from '../../commonComp/growth/StarAndLevelView';
import { type Owned, ownedOf, starRow } from '../model/collectibles';
import type { CollectionFace } from './CollectionFace';

interface Opening {
  readonly page: GrowthPage;
  readonly data: CFG_CollectionItemsEx;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.COLLECTIONUP_VIEW]: Opening;
  }
}

/** Stars and levels of a collectible. The first star makes it the player's own. */
export class CollectionUpView extends StarAndLevelView<Opening> {
  face!: CollectionFace;
  nextImg!: Node;
  starList!: VirtualViewList<Milestone>;
  /** Over the price of a star, and of a level. */
  starCost!: Node;
  levelCost!: Node;
  protected readonly kind = '藏品';
  protected override readonly levelFunction = FuncId.CollectionUpgrade;

  /**
   * A change in the list of collectibles goes to onRisen, which is inherited. Changes of items,
   * pieces or money leave stars and levels as they are, so they only run showRed.
   */
  override addUIBindEvents(): void {
    super.addUIBindEvents();
    this.listen(GameEvent.COLLECTION_LIST_CHANGE, this.onRisen);
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showRed);
    this.listen(GameEvent.COLLECTION_FRAGMENT_CHANGE, this.showRed);
    this.listenOwn([Prop.AbyssMoney], this.showRed);
  }

  protected firstPage(): GrowthPage {
    return this.viewData.page;
  }

  /**
   * Computed at each access. Take what you need out of it once per method, as the methods here do,
   * so that all values come from the same moment.
   */
  private get owned(): Owned {
    return ownedOf(this.viewData.data);
  }

  /**
   * Order matters at the end: showRed comes last because it sets the star button ready or not
   * after showStars has given it its label and costs.
   */
  protected showAll(): void {
    const { data: item } = this.viewData;
    const { stars, level, pieces, next, canStar } = this.owned;
    // A collectible without stars has no row of its own yet, so the row of star 1 is shown as what
    // activation would give.
    const now = starRow(item.id, Math.max(1, stars));
    // The price comes from the star row once there is a star, and from the item itself before
    // that.
    this.face.show(item, {
      stars,
      starGap: next ? BESIDE : ALONE,
      level,
      price: stars ? (now?.price ?? 0) : item.price,
      canActivate: !stars && canStar,
    });
    // The bar of pieces is for activation only: it needs 0 stars and a next row. If that row names
    // no cost, 1 is passed as the amount needed.
    this.showPieces(!stars && !!next, pieces, next?.consume[0]?.count ?? 1, canStar);
    this.showStars(stars, next, now);
    this.showLevel(stars, level);
    this.showRed();
  }

  /**
   * Three cases. With 0 stars, star 1 stands alone on the page and the button activates. With 3
   * stars and a next row, 3 and 4 stand side by side with the price. Without a next row, the
   * button is set to done.
   */
  private showStars(stars: number, next: CFG_CollectionStarEx | null, now: CFG_CollectionStarEx | null): void {
    const { id } = this.viewData.data;
    // False before activation too: the attributes shown then are already those of star 1, so there
    // is no second value to compare them with.
    const grows = stars > 0 && !!next;
    this.nowStar.UpdateStar(Math.max(1, stars), next ? BESIDE : ALONE, false);
    this.nextStar.node.active = this.nextImg.active = this.starCost.active = grows;
    if (grows) this.nextStar.UpdateStar(stars + 1, BESIDE, false);
    this.attrList.UpdateData(growingAttrs(now?.attr, grows ? next.attr : null));
    this.starList.UpdateData(CFG_CollectionStarEx.getCfg(id, stars));
    if (!next) return this.starAction.setDone();
    this.starAction.btnLabel.string = stars ? '升星' : '激活';
    this.starAction.setCosts(stars ? next.consume : []); // before, the bar tells how many pieces it takes
  }

  /**
   * The level has two bounds: lv_max from the constants decides whether a next value is shown,
   * levelLimit whether the button is ready. At level 20 with a limit of 20 and lv_max 100, the
   * next values are shown but the button isn't ready.
   */
  private showLevel(stars: number, level: number): void {
    const { data: item } = this.viewData;
    const { levelLimit, levelPrice } = this.owned;
    // A missing curve is only warned about. The attribute list then gets undefined for both sides,
    // and the rest of the page is still drawn.
    const curve = CFG_CollectionLvLibEx.getOrNull(item.lv_lib);
    if (!curve) console.warn(`Collection config not found for lv_lib: ${item.lv_lib}`);
    // Before activation there is always a next level to show, whatever the level says.
    const hasNext = !stars || level < CFG_CollectionBase.getConstants().lv_max;
    this.level.setLevel(level, hasNext);
    this.attrLvList.UpdateData(
      growingAttrs(curve?.getAttrTransformByLevel(level), hasNext ? curve?.getAttrTransformByLevel(level + 1) : null),
    );
    this.levelCost.active = !!levelPrice;
    this.levelAction.setReady(stars > 0 && level < levelLimit);
    // Without a price there is nothing left to buy, so the button is set to done, after setReady
    // above.
    if (levelPrice) this.levelAction.setCosts(levelPrice);
    else this.levelAction.setDone();
  }

  private showRed(): void {
    const { stars, canStar, canLevel } = this.owned;
    this.showDots(canStar, canLevel);
    // An owned collectible keeps its button ready even if the star can't be paid: the tap then
    // goes through afford in raiseStar. Before activation, the button waits until there are enough
    // pieces.
    this.starAction.setReady(stars > 0 || canStar);
  }

  /**
   * Serves activation as well, since that is the step from 0 stars to 1. Returns undefined if
   * there is no next star.
   */
  protected raiseStar(): Promise<unknown> | undefined {
    const { next } = this.owned;
    const { id } = this.viewData.data;
    // Handed to afford as a callback, so that upStarId is set together with the request and not on
    // the tap itself.
    const raise = (): Promise<unknown> => {
      CollectionStrategy.upStarId = id;
      return requestRecord(() => Misc15.sendCollection(1, id), gameProto.enum_def.ActorDataType.ADT_CollectionData, id);
    };
    return next ? afford(next.consume, TIPS_TYPE.matrial, raise) : undefined;
  }

  /**
   * The checks run from the most basic to the most specific, so the player is told the first thing
   * that stands in the way: first activation, then more stars, and only then the price.
   */
  protected raiseLevel(): void {
    const { stars, level, levelLimit, levelPrice } = this.owned;
    if (!stars) return App.showTip('激活藏品才可升级');
    if (level >= levelLimit) return App.showTip('需提升藏品星级');
    const { id } = this.viewData.data;
    // sendCollection takes 2 for a level here, and 1 for a star in raiseStar.
    if (levelPrice) afford(levelPrice, TIPS_TYPE.matrial, () => Misc15.sendCollection(2, id));
  }
}
