import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_AbyssItemsEx } from '../../../../../config/newCfg/abyss/CFG_AbyssItemsEx';
import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../../config/ViewConst';
import type { Node } from '../../../../../engine/node/Node';
import { type Point, toWorld } from '../../../../../engine/node/space';
import { listen, type Touch } from '../../../../../engine/touch/listen';
import { placeIn } from '../../../../../engine/touch/Touches';
import { tween } from '../../../../../engine/tween/Tween';
import { ImgPathMgr } from '../../../../../manager/res/ImgPathMgr';
import { BComponent } from '../../../../component/base/BComponent';
import { GREAT, MIDDLE } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import { ColorUtils } from '../../../../utils/ColorUtils';
import type { ShapeLayout } from '../../../commonComp/cells/ShapeLayout';
import type { Flash } from '../../../commonComp/lights/Flash';
import { type AssetComp, PLAIN } from '../../../commonComp/prices/AssetComp';
import { GuideMgr } from '../../../guide/model/GuideMgr';
import type { BoxBagItemVo } from '../../model/BoxBagItemVo';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType, edgeOf, type GridPos, middleOf } from '../../model/grid';
import { AbyssItemType, BEST, isWeapon } from '../../model/loot';

declare module '../../../../../config/GameEvent' {
  interface EventRecords {
    abyssCell: BoxBagGridCell;
  }
}

const SIZE = BoxBagMgr.gridSize;
/** A finger that moved less has tapped. */
const CLICK_THRESHOLD = 5;
const COUNT_ONLY = { ...PLAIN, canClick: false };
/** Of the icon of a thing that gives nothing. */
const VOID = 0xfb5762;
/** How far the glass circles over what it uncovers, and how little is left of the cover then. */
const [CIRCLE, THIN] = [3, 80];
const bags = BoxBagMgr.instance;

/** What is dragged hangs over every screen. */
const dragLayer = (): Node | null => App.gameScene?.topUIView ?? App.gameScene?.topUILayer ?? null;

/**
 * A thing of abyss or realm in its shape, from its lower left corner. A finger can carry it: the cell only tells where it was
 * let go, and the screen decides. Whatever happens meanwhile, it goes back to where it lay.
 */
export class BoxBagGridCell extends BComponent {
  /** The one that hangs on a finger. */
  static lifted: BoxBagGridCell | null = null;

  gridLayout!: ShapeLayout;
  /** Until it is uncovered. */
  cover!: ShapeLayout;
  glass!: Node;
  /** All that lies on its shape. */
  content!: Node;
  icon!: ResSprite;
  /** Element and kind of a weapon. */
  proIcon!: ResSprite;
  typeIcon!: ResSprite;
  /** What it brings home. The worth of collectibles isn't told. */
  reward!: AssetComp;
  collectible!: Node;
  /** Its condition doesn't hold: it gives nothing. */
  redNode!: Node;
  /** It has just become better. */
  flash!: Flash;
  private item: BoxBagItemVo | null = null;
  private grade = 0;
  private bag: Node | null = null;
  private gridPos: GridPos = { row: 0, col: 0 };
  /** It can be looked at, but not moved. */
  private isSettled = false;
  /** A guide ran when it was lifted. */
  private isGuided = false;
  private preview = '';
  private finger = -1;
  private touched: Point = { x: 0, y: 0 };
  /** From the cell's place to the finger. */
  private dragOffset: Point = { x: 0, y: 0 };

  protected override onLoad(): void {
    this.gridLayout.holder = this;
    // Its own rectangle has no ears: where the shape is empty, others may lie.
    const { node } = this.gridLayout;
    listen(node, 'move', this.onTouchMove, { target: this });
    // A finger that is lifted beside the thing's own cells ends as a cancel, too.
    for (const kind of ['end', 'cancel'] as const) listen(node, kind, this.onTouchEnd, { target: this });
    this.listen(GameEvent.GUIDE_DRAG_RETURN_STEP1, ({ cell }) => cell === this.node && this.resetPosition());
  }
  protected override onDestroy(): void {
    if (this.isDragging) this.endDrag();
  }

  get isDragging(): boolean {
    return BoxBagGridCell.lifted === this;
  }
  getItemData(): BoxBagItemVo | null {
    return this.item;
  }

  // What it shows

  /** Lays it into a bag, unless it hangs on a finger now. */
  setItemData(item: BoxBagItemVo, bag: Node, at: GridPos, isSettled: boolean): void {
    const { grade } = item;
    const isNew = item !== this.item || grade !== this.grade;
    Object.assign(this, { item, grade, bag, gridPos: at, isSettled });
    if (isNew) this.show(item.row, grade);
    this.showEffect(item.row, item.bagType);
    if (!this.isDragging) this.layDown();
  }
  /** A picture of such a thing in a bag, which can't be touched. */
  setPreviewData(id: number, quality: number, bag: BagType): void {
    const row = CFG_AbyssItemsEx.getOrNull(id);
    this.showEffect(row, bag);
    const preview = `${id} ${quality}`;
    if (preview === this.preview) return;
    this.preview = preview;
    this.gridLayout.holder = null;
    if (row) this.show(row, (isWeapon({ row }) && row.quality) || quality);
  }

  /** In the fight bag, a thing whose condition doesn't hold gives nothing. */
  private showEffect(row: CFG_AbyssItemsEx | null, bag: BagType): void {
    const isVoid = bag === BagType.FIGHT && !!row && row.getEffectWeaponType() >= 0 && !row.isEffective();
    this.redNode.active = isVoid;
    this.icon.node.color = isVoid ? VOID : ColorUtils.WHITE;
  }

  private show(row: CFG_AbyssItemsEx | null, quality: number): void {
    if (!row) return;
    const shape = row.getShape();
    const [width, height] = [Math.max(...shape.map(({ length }) => length)), shape.length];
    this.node.setSize(width * SIZE, height * SIZE);
    this.gridLayout.updateGrid(shape, quality);
    this.icon.setSpriteFrame(Bundles.ABYSS_ICON + row.pic);
    this.icon.node.setPosition((width * SIZE) / 2, (height * SIZE) / 2);
    const weapon = row.type === AbyssItemType.Weapon ? CFG_Item.getOrNull(row.item_id ?? 0) : null;
    this.proIcon.node.active = this.typeIcon.node.active = !!weapon;
    if (weapon) {
      this.proIcon.setSpriteFrame(Bundles.KIT, ImgPathMgr.getAttrsTypePng(weapon.attsType));
      this.typeIcon.setSpriteFrame(Bundles.KIT, ImgPathMgr.getWeaponTypePng(weapon.sub_type));
    }
    // The corners of the shape itself: its rectangle may be empty there.
    const [left, right] = [edgeOf(shape, 'left'), edgeOf(shape, 'right')];
    const [x, top, bottom] = [left.column * SIZE, (height - left.top) * SIZE, (height - 1 - left.bottom) * SIZE];
    this.proIcon.node.setPosition(x + 13, top - 13);
    this.typeIcon.node.setPosition(x + 35, top - 13);
    this.redNode.setPosition(x + 15, top - 16);
    this.glass.setPosition((right.column + 1) * SIZE, (height - 1 - right.bottom) * SIZE);
    const isCollectible = row.type === AbyssItemType.Collection;
    this.collectible.active = isCollectible;
    this.reward.setData(isCollectible ? null : bags.rewardOf(row, quality), COUNT_ONLY);
    for (const node of [this.collectible, this.reward.node]) node.setPosition(x, bottom);
  }

  getCenterPos(): Point {
    return middleOf(this.gridLayout.getGridList(), SIZE);
  }

  /** Nobody has seen yet what it is. After the delay a glass goes round over it, until it is uncovered. */
  appear(delay: number, seconds: number): void {
    const { content, glass } = this;
    const { node } = this.cover;
    const { x, y } = glass;
    this.cover.updateGrid(this.gridLayout.getGridList(), 0);
    content.opacity = 0;
    const uncovering = tween(node)
      .delay(delay)
      .call(() => {
        glass.active = true;
      })
      .to(seconds, { opacity: THIN })
      .call(() => {
        content.opacity = 255;
        glass.active = node.active = false;
      })
      .onUpdate(({ opacity }) => {
        const turn = (-2 * Math.PI * (255 - opacity)) / (255 - THIN);
        glass.setPosition(x + CIRCLE * Math.cos(turn), y + CIRCLE * Math.sin(turn));
      });
    this.trackTween(uncovering.start());
  }
  playCombineEffect(): void {
    const { x, y } = this.getCenterPos();
    this.flash.node.setPosition(x, y);
    this.flash.color = ColorUtils.getColorByQuality(this.grade);
    this.flash.play(this.grade >= BEST ? GREAT : MIDDLE);
  }

  // The drag

  onTouchStart(touch: Touch): void {
    const layer = dragLayer();
    if (!this.item || !layer || BoxBagGridCell.lifted) return;
    if (BoxBagMgr.isAd) return App.showTip('正在看广告，请稍后再试');
    GuideMgr.instance.drag.onTouchStart(this.node);
    this.finger = touch.id;
    this.touched = { x: touch.x, y: touch.y };
    if (this.isSettled) return;
    const origin = placeIn(layer, toWorld(this.node, { x: 0, y: 0 }));
    const finger = placeIn(layer, touch);
    this.dragOffset = { x: finger.x - origin.x, y: finger.y - origin.y };
    layer.addChild(this.node);
    this.node.setPosition(origin.x, origin.y);
    BoxBagGridCell.lifted = this;
    this.isGuided = GuideMgr.instance.isRuningGuide;
    bags.startDrag(this.item, this.item.bagType);
  }

  private onTouchMove(touch: Touch): void {
    if (this.isDragging && touch.id === this.finger) this.follow(touch);
  }
  private follow(touch: Touch): void {
    const { x, y } = placeIn(this.node.parent!, touch);
    this.node.setPosition(x - this.dragOffset.x, y - this.dragOffset.y);
    App.EventManager.emit(GameEvent.ABYSS_ITEM_PREVIEW_UPDATE, { worldPos: this.worldPos, cell: this });
    App.EventManager.emit(GameEvent.ABYSS_COMBINE_LINE_UPDATE);
  }

  private onTouchEnd(touch: Touch): void {
    if (touch.id !== this.finger) return;
    this.finger = -1;
    if (!this.isDragging) return this.isSettled ? this.tell() : undefined;
    if (touch.kind === 'cancel' && !touch.lifted) {
      this.resetPosition();
      return GuideMgr.instance.drag.onTouchLost();
    }
    const isTap = Math.hypot(touch.x - this.touched.x, touch.y - this.touched.y) < CLICK_THRESHOLD;
    if (isTap || !App.ViewManager.isOpened(ViewId.BOX_BAG_REWARD_VIEW)) {
      this.resetPosition();
      if (isTap) this.onTap();
      return;
    }
    this.follow(touch);
    const { worldPos, item } = this;
    GuideMgr.instance.drag.onDrop(this.node, worldPos);
    if (this.isDragging) App.EventManager.emit(GameEvent.ABYSS_ITEM_PLACE, { item: item!, worldPos, cell: this });
    // Nobody wanted it.
    if (this.isDragging) this.resetPosition();
  }
  private onTap(): void {
    const guide = GuideMgr.instance;
    if (!this.isGuided) return this.tell();
    guide.drag.onDrop(this.node, this.worldPos);
    guide.forceFinish();
  }
  private tell(): void {
    const { item } = this;
    if (item) App.ViewManager.show(ViewId.ABYSS_ITEM_TIPS_VIEW, { data: item, bagType: item.bagType });
  }
  private get worldPos(): Point {
    return toWorld(this.node, { x: 0, y: 0 });
  }

  /** It has a new place, and another cell shows it there. */
  endDrag(): void {
    BoxBagGridCell.lifted = null;
    bags.endDrag();
  }
  resetPosition(): void {
    if (this.isDragging) this.endDrag();
    if (this.bag?.isValid) this.layDown();
    else this.node.destroy();
  }
  private layDown(): void {
    const { node, bag, gridPos } = this;
    if (node.parent !== bag) bag!.addChild(node);
    node.setPosition(gridPos.col * SIZE, gridPos.row * SIZE);
  }
}
