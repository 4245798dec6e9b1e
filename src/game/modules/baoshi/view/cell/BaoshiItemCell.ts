import { gameProto } from '#proto';
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import type { Node } from '../../../../../engine/node/Node';
import { type Point, toWorld } from '../../../../../engine/node/space';
import { listen, type Touch } from '../../../../../engine/touch/listen';
import { placeIn } from '../../../../../engine/touch/Touches';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { BComponent } from '../../../../component/base/BComponent';
import type { VoItemData } from '../../../bag/model/VoItemData';
import type { BaoshiGridLayout } from '../../../commonComp/cells/BaoshiGridLayout';
import type { GridPos } from '../../model/BaoshiItemVo';
import { BaoshiMgr } from '../../model/BaoshiMgr';

declare module '../../../../../config/GameEvent' {
  interface EventRecords {
    gemCell: BaoshiItemCell;
  }
}

const { enBag_DiamondBoard } = gameProto.enum_def.BagType;
const SIZE = BaoshiMgr.gridSize;
/** A finger that moved less has tapped. */
const CLICK_THRESHOLD = 10;
const manager = BaoshiMgr.instance;

/** What is dragged hangs over every screen. */
const dragLayer = (): Node | null => App.gameScene?.topUIView ?? App.gameScene?.node ?? null;

/** Gems can only be put down on a board that is seen. */
function isBoardOnTop(): boolean {
  const { ViewManager } = App;
  const view = ViewManager.hasView(ViewId.BAOSHI_VIEW);
  return !!view && ViewManager.getViewParams(ViewId.BAOSHI_VIEW) === 0 && ViewManager.getTopView() === view;
}

/**
 * A gem that a finger can carry: one that lies on the board, or a copy of one in the bag. It only tells where it was let go;
 * the page decides what becomes of it. Whatever happens, the gem itself stays where the server says that it is.
 */
export class BaoshiItemCell extends BComponent {
  /** The one that hangs on a finger. */
  static lifted: BaoshiItemCell | null = null;

  gridLayout!: BaoshiGridLayout;
  bagType: number = enBag_DiamondBoard;
  private item: VoItemData | null = null;
  /** On the board. */
  private board: Node | null = null;
  private gridPos: GridPos | null = null;
  /** What was touched: one of its stones, or the cell of the bag from which it was lifted. */
  private source: Node | null = null;
  private finger = -1;
  private touched: Point = { x: 0, y: 0 };
  /** From the cell's place to the finger. */
  private dragOffset: Point = { x: 0, y: 0 };

  protected override onLoad(): void {
    this.gridLayout.holder = this;
    listen(this.node, 'move', this.onTouchMove, { target: this });
    // A finger beside the gem's own cells ends as a cancel.
    for (const kind of ['end', 'cancel'] as const) listen(this.node, kind, this.onTouchEnd, { target: this });
  }
  protected override onDestroy(): void {
    if (BaoshiItemCell.lifted === this) this.endDrag();
  }

  get isExternal(): boolean {
    return this.bagType !== enBag_DiamondBoard;
  }
  get isDragging(): boolean {
    return BaoshiItemCell.lifted === this;
  }
  getItemData(): VoItemData | null {
    return this.item;
  }

  /** Lays it on the board, unless it hangs on a finger now. */
  setItemData(item: VoItemData, board: Node, place: GridPos): void {
    this.item = item;
    this.board = board;
    this.gridPos = place;
    this.gridLayout.updateBaoshiGrid(item);
    if (!this.isDragging) this.layDown();
  }

  // The drag

  onTouchStart(touch: Touch): void {
    const layer = dragLayer();
    if (!this.item || !layer || !manager.canLift(this.item)) return;
    const origin = placeOf(this.node, layer);
    const finger = placeIn(layer, touch);
    this.source = touch.target;
    this.lift(touch, layer, { x: finger.x - origin.x, y: finger.y - origin.y });
    this.node.setPosition(origin.x, origin.y);
  }

  /** Makes this cell the copy of a gem in the bag, under the finger that holds it there. */
  startLongPressDrag(touch: Touch, item: VoItemData, bagType: number, source: Node): void {
    const layer = dragLayer();
    if (!layer) return this.node.destroy();
    this.item = item;
    this.bagType = bagType;
    this.source = source;
    layer.addChild(this.node);
    this.gridLayout.updateBaoshiGrid(item);
    this.lift(touch, layer, this.gridLayout.getCenterPos());
    // From now on the list knows nothing of this finger.
    touch.touches.take(touch.id, this.node);
    this.follow(touch);
  }

  private lift({ id, x, y }: Touch, layer: Node, offset: Point): void {
    this.finger = id;
    this.touched = { x, y };
    this.dragOffset = offset;
    layer.addChild(this.node);
    BaoshiItemCell.lifted = this;
    manager.startDrag(this.item!, this.bagType);
  }

  private onTouchMove(touch: Touch): void {
    if (this.isDragging && touch.id === this.finger) this.follow(touch);
  }

  private follow(touch: Touch): void {
    const { x, y } = placeIn(this.node.parent!, touch);
    this.node.setPosition(x - this.dragOffset.x, y - this.dragOffset.y);
    App.EventManager.emit(GameEvent.BAOSHI_ITEM_PREVIEW_UPDATE, this.drag);
  }

  private onTouchEnd(touch: Touch): void {
    if (!this.isDragging || touch.id !== this.finger) return;
    const isTap = Math.hypot(touch.x - this.touched.x, touch.y - this.touched.y) < CLICK_THRESHOLD;
    if (isTap || !isBoardOnTop()) {
      const { item, source } = this;
      this.resetPosition();
      if (isTap) GlobalFunc.showItemTips(item, source, { isInBag: true });
    } else {
      this.follow(touch);
      App.EventManager.emit(GameEvent.BAOSHI_ITEM_PLACE, this.drag);
      // Nobody wanted it.
      if (this.isDragging) this.resetPosition();
    }
  }

  private get drag() {
    return { item: this.item!, worldPos: toWorld(this.node, { x: 0, y: 0 }), cell: this };
  }

  private endDrag(): void {
    BaoshiItemCell.lifted = null;
    manager.endDrag();
    App.EventManager.emit(GameEvent.BAOSHI_ITEM_PREVIEW_END);
  }

  /** Back to where it came from. The copy of a gem in the bag vanishes. */
  resetPosition(): void {
    if (this.isDragging) this.endDrag();
    if (this.board?.isValid) this.layDown();
    else this.node.destroy();
  }

  private layDown(): void {
    const { node, board } = this;
    if (node.parent !== board) board!.addChild(node);
    node.setPosition(this.gridPos!.col * SIZE, this.gridPos!.row * SIZE);
  }
}

/** Of a node in the space of another. */
function placeOf(node: Node, space: Node): Point {
  return placeIn(space, toWorld(node, { x: 0, y: 0 }));
}
