import { App } from '../../../../App';
import { CFG_CollectionBase } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_CollectionLvLibEx } from '../../../../config/newCfg/growth/CFG_CollectionLvLibEx';
import { CFG_CollectionStarEx } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { CollectionStrategy } from '../../../data/gains';
import { Misc15 } from '../../../net/protocol/Misc15';
import { AttrHaveNextCell, type GrowingAttr } from '../../commonComp/AttrHaveNextCell';
import type { CollectionStarCell } from '../../commonComp/CollectionStarCell';
import type { Flash } from '../../commonComp/Flash';
import type { GrowthAction } from '../../commonComp/GrowthAction';
import { growingAttrs } from '../../equipment/upgrade/growingAttrs';
import type { LevelView } from '../../equipment/upgrade/LevelView';
import { type Owned, ownedOf, starRow } from '../model/collectibles';
import type { CollectionFace } from './CollectionFace';

export enum PageType {
  Star = 0,
  Level = 1,
}
interface Opening {
  readonly page: PageType;
  readonly data: CFG_CollectionItemsEx;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.COLLECTIONUP_VIEW]: Opening;
  }
}

const TITLES = ['藏品升星', '藏品升级'];
const [HOLD_SECONDS, REPEAT_SECONDS] = [0.3, 0.2];

/** Stars and levels of a collectible. The first star makes it the player's own. */
export class CollectionUpView extends BaseView<Opening> {
  titleLab!: Label;
  face!: CollectionFace;
  flash!: Flash;
  /** Star, then level. */
  tabs: UIButton[] = [];
  dots: Node[] = [];
  nodes: Node[] = [];
  action!: GrowthAction;
  levelAction!: GrowthAction;
  nowStar!: CollectionStarCell;
  nextStar!: CollectionStarCell;
  nextImg!: Node;
  level!: LevelView;
  attrList!: VirtualViewList<GrowingAttr>;
  attrLvList!: VirtualViewList<GrowingAttr>;
  starList!: VirtualViewList<CFG_CollectionStarEx>;
  private page = PageType.Star;

  override showMask = true;
  override canClickBgClose = true;

  override addUIBindEvents(): void {
    const [star, level] = this.tabs;
    star!.setOnClick(() => this.turnTo(PageType.Star), this);
    level!.setOnClick(() => this.turnTo(PageType.Level), this, FuncId.CollectionUpgrade);
    this.action.btn.setOnClick(this.raiseStar, this);
    this.levelAction.btn.setOnLongPressRepeat(this.raiseLevel, this, HOLD_SECONDS, REPEAT_SECONDS);
    this.listen(GameEvent.COLLECTION_LIST_CHANGE, this.onRisen);
    this.listen(GameEvent.ITEM_CHANGE, this.showRed);
    this.listen(GameEvent.COLLECTION_FRAGMENT_CHANGE, this.showRed);
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.AbyssMoney), this.showRed);
  }

  protected override start(): void {
    this.turnTo(this.viewData.page);
    this.showAll();
  }

  private get owned(): Owned {
    return ownedOf(this.viewData.data);
  }

  private turnTo(page: PageType): void {
    this.page = page;
    this.titleLab.string = TITLES[page]!;
    this.tabs[page]!.checked = true;
    this.nodes.forEach((node, i) => (node.active = i === page));
  }

  private onRisen(): void {
    this.showAll();
    this.flash.play();
    const list = this.page === PageType.Level ? this.attrLvList : this.attrList;
    for (const cell of list.GetVisibleItems().values()) cell.getComponent(AttrHaveNextCell)?.playAni();
  }

  private showAll(): void {
    const { data: item } = this.viewData;
    const { stars, level, next, canStar } = this.owned;
    const now = starRow(item.id, Math.max(1, stars));
    this.face.show(item, {
      stars,
      level,
      price: stars ? (now?.price ?? 0) : item.price,
      canActivate: !stars && canStar,
    });
    this.showStars(stars, next, now);
    this.showLevel(stars, level);
    this.showRed();
  }

  private showStars(stars: number, next: CFG_CollectionStarEx | null, now: CFG_CollectionStarEx | null): void {
    const { id } = this.viewData.data;
    const grows = stars > 0 && !!next;
    this.nowStar.UpdateStar(Math.max(1, stars), 0, stars > 0);
    this.nextStar.node.active = this.nextImg.active = grows;
    if (grows) this.nextStar.UpdateStar(stars + 1, 0, false);
    this.attrList.UpdateData(growingAttrs(now?.attr, grows ? next.attr : null));
    this.starList.UpdateData(CFG_CollectionStarEx.getCfg(id, stars));
    if (!next) return this.action.setDone('已满星');
    this.action.btnLabel.string = stars ? '升星' : '激活';
    this.action.setCosts(next.consume);
  }

  private showLevel(stars: number, level: number): void {
    const { data: item } = this.viewData;
    const { levelPrice } = this.owned;
    const curve = CFG_CollectionLvLibEx.getOrNull(item.lv_lib);
    if (!curve) console.warn(`Collection config not found for lv_lib: ${item.lv_lib}`);
    const hasNext = !stars || level < CFG_CollectionBase.getConstants().lv_max;
    this.level.setLevel(level, hasNext);
    this.attrLvList.UpdateData(
      growingAttrs(curve?.getAttrTransformByLevel(level), hasNext ? curve?.getAttrTransformByLevel(level + 1) : null),
    );
    if (levelPrice) this.levelAction.setCosts(levelPrice);
    else this.levelAction.setDone();
  }

  private showRed(): void {
    const { canStar, canLevel } = this.owned;
    [canStar, canLevel].forEach((isRed, page) => (this.dots[page]!.active = isRed));
    this.action.setRed(canStar);
    this.levelAction.setRed(canLevel);
  }

  private raiseStar(): void {
    const { next } = this.owned;
    if (!next || !GlobalFunc.checkIsEnough(next.consume, TIPS_TYPE.matrial)[0]) return;
    CollectionStrategy.upStarId = this.viewData.data.id;
    Misc15.sendCollection(1, this.viewData.data.id);
  }

  private raiseLevel(): void {
    const { stars, level, levelLimit, levelPrice } = this.owned;
    if (!stars) return App.showTip('激活藏品才可升级');
    if (level >= levelLimit) return App.showTip('需提升藏品星级');
    if (levelPrice && GlobalFunc.checkIsEnough(levelPrice, TIPS_TYPE.matrial)[0])
      Misc15.sendCollection(2, this.viewData.data.id);
  }
}
