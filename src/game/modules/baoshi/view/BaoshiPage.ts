/*
 * Joins the bag, the board and the server while gems are put on, moved and taken off. Drag events
 * draw the preview, and a drop either takes the gem off or asks for a new cell. ask locks the gem
 * in the manager and starts a timer; an item event for that gem unlocks it, while silence restores
 * its place from its server index. The same item events also refresh the chessboard, its light and
 * the red dot.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_ChessBoardAttrsEx } from '../../../../config/newCfg/growth/gems';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { contains, type Point, worldBox } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { showBeside } from '../../../../manager/global/showBeside';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Bag10 } from '../../../net/protocol/Bag10';
import { BagManager } from '../../bag/model/BagManager';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { showFrame } from '../../commonComp/cells/showItem';
import type { Lights, LoopingLight } from '../../commonComp/lights/LoopingLight';
import { BaoshiMgr, serverCell } from '../model/BaoshiMgr';
import type { BaoshiBagCom } from './BaoshiBagCom';
import type { BaoshiGridCom } from './BaoshiGridCom';
import { BaoshiItemCell } from './cell/BaoshiItemCell';

const { enBag_Diamond, enBag_DiamondBoard } = gameProto.enum_def.BagType;
const TRAINING = 2;
const GEMS = 6;
const FADE_SECONDS = 0.5;
/** Behind the gems: without a chessboard, then by its element. */
const LIGHTS: readonly Lights[] = [
  { glow: 0x7f93b8 },
  { rays: 0x7d6a4b, glow: 0xffe2b0 },
  { rays: 0xa04a22, glow: 0xffb45a },
  { rays: 0x37709c, glow: 0xa8e4ff },
  { rays: 0x9c843c, glow: 0xfff2b8 },
  { rays: 0x633c9c, glow: 0xd08aff },
];
/** After so many seconds without an answer, a gem is shown again where it was. */
const PATIENCE = 3;
const manager = BaoshiMgr.instance;

interface Drop {
  readonly item: VoItemData;
  readonly worldPos: Point;
  readonly cell: BaoshiItemCell;
}

/** Gems are dragged from the bag onto the board, about on it, and off it again. */
export class BaoshiPage extends BasePage<unknown> {
  chessCom!: BaoshiGridCom;
  light!: LoopingLight;
  bagCom!: BaoshiBagCom;
  /** What is dropped here comes off the board. */
  dragNode!: Node;
  chessBtn!: UIButton;
  chessBg!: ResSprite;
  icoSprite!: ResSprite;
  chessName!: QualityLabel;
  chessDesc!: Label;
  wornLab!: Label;
  composeBtn!: UIButton;
  redPoint!: Node;
  blessBtn!: UIButton;
  propBtn!: UIButton;
  private chessBoard: VoItemData | null = null;
  /**
   * By series. The function itself is kept because unschedule needs the very one that was
   * scheduled.
   */
  private readonly waiting = new Map<string, { readonly item: VoItemData; readonly giveUp: () => void }>();

  protected override onLoad(): void {
    const { ViewManager } = App;
    this.composeBtn.setOnClick(() => ViewManager.show(ViewId.BAOSHI_COMPOSE_VIEW), this);
    this.blessBtn.setOnClick(() => ViewManager.show(ViewId.BLESS_PAGE, { viewType: TRAINING }), this);
    this.propBtn.setOnClick(() => ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: GEMS }), this);
    this.chessBtn.setOnClick(this.onChessBtnClick, this);
    this.bindRedPoint(RedPointType.BLESS_BAOSHI_ALL, this.blessBtn.node);
    // Shown only while a gem from the board is dragged. isInDragNode relies on this.
    this.dragNode.active = false;
    this.listen(GameEvent.ITEM_UPDATE, (item) => this.onItem(item));
    this.listen(GameEvent.ITEM_ADD, (item) => this.onItem(item));
    this.listen(GameEvent.ITEM_DEL, (item) => this.onItem(item));
    this.listen(GameEvent.BAOSHI_ITEM_PLACE, this.onBaoshiItemPlace);
    this.listen(GameEvent.BAOSHI_ITEM_PREVIEW_UPDATE, this.onUpdatePlacePreview);
    this.listen(GameEvent.BAOSHI_ITEM_PREVIEW_END, this.onUpdatePlacePreviewEnd);
  }
  protected override start(): void {
    // The bag is set first because setMode builds the list for it.
    this.bagCom.setCurType(enBag_Diamond);
    this.bagCom.setMode(BagItemType.normal);
    this.updateChessBoardNode();
  }
  /** Another page or screen covers the board. */
  protected override onDisable(): void {
    // The drag can't be finished on a hidden page, so the lifted cell goes back.
    BaoshiItemCell.lifted?.resetPosition();
  }
  protected override onDestroy(): void {
    // The locks sit in the shared manager and would outlive this page, leaving gems that can't be
    // lifted. The values are copied because putBack removes entries from the map.
    for (const { item } of [...this.waiting.values()]) this.putBack(item);
  }

  private onItem(item: VoItemData | null): void {
    if (!item) return;
    // Any item event with the series of a waiting gem counts as its answer, whatever has changed.
    // For other items this does nothing.
    this.answered(item);
    this.updateRedPoint();
    if (item.bagType === enBag_DiamondBoard) this.updateChessBoardNode();
  }

  // A drag

  private onUpdatePlacePreview({ worldPos, cell }: Drop): void {
    // An external cell has nothing to take off, so the zone stays closed for it.
    if (!cell.isExternal) this.dragNode.active = true;
    this.chessCom.showPlacePreview(worldPos);
  }
  private onUpdatePlacePreviewEnd(): void {
    this.dragNode.active = false;
    this.chessCom.clearPlacePreview();
  }

  /**
   * Must run before the drag and its preview end: the drop zone counts only while it is active,
   * and the placement takes its shape from the dragged gem in the manager.
   */
  private onBaoshiItemPlace({ item, worldPos, cell }: Drop): void {
    const gem = item.baoshiData;
    if (!gem) return;
    // The zone is tested before the board, so a point that lies on both takes the gem off.
    if (this.isInDragNode(worldPos)) return this.handleUnload(item, cell);
    const { canPlace, startRow: row, startCol: col } = this.chessCom.calculatePlacementInfo(worldPos);
    const place = { row, col };
    const index = serverCell(gem, place);
    // A gem from the bag always counts as moved. One dropped on its own cell has the same index
    // and sends nothing.
    const isMoved = cell.isExternal || index !== item.getBaoshiGridIndex();
    // A gem on the board takes its new place at once, ahead of the answer. One from the bag has no
    // cell here yet; the grid makes it when the item event arrives.
    if (canPlace && isMoved && !cell.isExternal) {
      gem.setGridPos(place);
      cell.setItemData(item, this.chessCom.node, place);
    }
    cell.resetPosition();
    if (canPlace && isMoved) this.ask(item, () => Bag10.sendWearBaoshi(index, item.series));
  }

  /**
   * An inactive zone never matches, even if the point lies within its box.
   */
  private isInDragNode(point: Point): boolean {
    return this.dragNode.activeInHierarchy && contains(worldBox(this.dragNode), point);
  }

  private handleUnload(item: VoItemData, cell: BaoshiItemCell): void {
    // Comes before the checks, so the cell also goes back when nothing is sent.
    cell.resetPosition();
    if (cell.isExternal) return;
    if (BagManager.instance.isFull(enBag_Diamond)) return App.showTip('背包已满,无法卸载');
    // Hidden but kept: the grid destroys the node once the gem has left the board, or showGems
    // makes it visible again if no answer comes.
    cell.node.opacity = 0;
    this.ask(item, () => Bag10.sendTakeOffBaoshi(item.getBaoshiGridIndex()));
  }

  /** Until the server has answered, the gem can't be lifted again. If it never does, everything is as before. */
  private ask(item: VoItemData, send: () => void): void {
    // The place is restored first, since showGems draws each gem from its stored place.
    const giveUp = (): void => {
      this.putBack(item);
      this.chessCom.showGems();
    };
    manager.noteAsked(item);
    this.waiting.set(item.series, { item, giveUp });
    send();
    this.scheduleOnce(giveUp, PATIENCE);
  }
  private answered({ series }: VoItemData): void {
    const { item, giveUp } = this.waiting.get(series) ?? {};
    if (!item || !giveUp) return;
    // Otherwise the timer would still fire after the answer and treat the gem as refused. When
    // giveUp itself leads here, this part only unlocks the gem and forgets it.
    this.unschedule(giveUp);
    this.waiting.delete(series);
    manager.noteAnswered(item);
  }
  /**
   * Unlocks the gem and sets its place again from getBaoshiGridIndex, dropping the one set ahead
   * of the answer. Gem data is certain here because onBaoshiItemPlace checks for it before
   * anything reaches ask.
   */
  private putBack(item: VoItemData): void {
    this.answered(item);
    const gem = item.baoshiData!;
    gem.initGridPos(item.series, item.bagType, gem.styleId, gem.quality, item.getBaoshiGridIndex());
  }

  // What lies under the gems

  private updateRedPoint(): void {
    this.redPoint.active = manager.checkBaoshiRedPoint();
  }

  private updateChessBoardNode(): void {
    this.updateRedPoint();
    const board = manager.getChessBoardItem();
    // Read before chessBoard is replaced; 0 means there was no board.
    const before = this.chessBoard?.id ?? 0;
    this.chessBoard = board;
    this.wornLab.string = `${manager.getBagItems(enBag_DiamondBoard).length}`;
    this.chessBg.node.active = this.icoSprite.node.active = !!board;
    this.chessName.setName(board?.getName() ?? '未装备棋盘', board?.getQuality() ?? 0);
    // The text depends on both element and quality. Without a board it is empty.
    const effect = board && CFG_ChessBoardAttrsEx.getData(board.attrType, board.getQuality());
    this.chessDesc.string = effect?.tip_desc ?? '';
    // Without a board the old pictures stay loaded, but both nodes have been hidden above.
    if (board) {
      showFrame(this.chessBg, board.getQuality());
      this.icoSprite.setSpriteFrame(itemPicture(board));
    }
    // An attrType of 2 picks the third entry; one beyond the table gets an empty set of lights.
    this.light.show(LIGHTS[board?.attrType ?? 0] ?? {});
    // Gem events on the board come through here too, so the fade plays only when the board's id
    // changes. On opening, a worn board counts as a change from 0.
    if (before !== (board?.id ?? 0)) this.playAni();
  }

  private playAni(): void {
    for (const { node } of [this.light, this.chessCom]) {
      node.opacity = 0;
      this.trackTween(tween(node).to(FADE_SECONDS, { opacity: 255 }).start());
    }
  }

  /**
   * Uses the board remembered at the last update; without one there is only a tip.
   */
  private onChessBtnClick(): void {
    const data = this.chessBoard;
    if (!data) return App.showTip('请装备棋盘');
    showBeside(this.chessBtn.node, ViewId.BAOSHI_TIP_VIEW, { data, isInBag: true, isPreview: true });
  }
}
