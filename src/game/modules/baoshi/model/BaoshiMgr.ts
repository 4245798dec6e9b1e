import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_DiamondBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { groupBy } from '../../../../config/newCfg/groupBy';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { GridShape } from '../../../../config/struct/cells';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaoshiConst } from './BaoshiConst';
import { BaoshiItemVo, type GridPos } from './BaoshiItemVo';

const { enBag_ChessBoard, enBag_Diamond, enBag_DiamondBoard } = gameProto.enum_def.BagType;
const { maxRow, maxCol } = BaoshiConst;
/** It doesn't turn into anything better. */
const BEST = 10;
const NO_PLACE = -1;
/** Tickets for the three kinds of draws. */
export const GEM_TICKETS = [2428, 2429, 2430] as const;

interface DragState {
  readonly isDragging: boolean;
  readonly item: VoItemData | null;
  readonly fromBag: number | null;
}
const AT_REST: DragState = { isDragging: false, item: null, fromBag: null };

/** Board cells that a shape fills, if its lower left corner lies at `place`. */
export const cellsOf = (shape: GridShape, { row, col }: GridPos): GridPos[] =>
  shape.flatMap((line, l) =>
    line.flatMap((filled, c) => (filled === 1 ? [{ row: row + shape.length - 1 - l, col: col + c }] : [])),
  );

/** The board of gems: what fits where, what is dragged, and what can be made of what. */
export class BaoshiMgr {
  static readonly instance = new BaoshiMgr();
  /** Side of a cell on the screen. */
  static readonly gridSize = 84;
  /** So many of one quality become one of the next. */
  static readonly baoshiComposeCount = 3;
  static readonly chessComposeCount = 4;

  /** What the player has picked to be composed, an entry a piece. */
  selBaoshiList: VoItemData[] = [];
  selChessList: VoItemData[] = [];
  private dragState = AT_REST;
  /** Gems of which the server hasn't said yet where they lie now. */
  private readonly asked = new Set<string>();

  static composeCount(bag: number): number {
    return bag === enBag_Diamond ? BaoshiMgr.baoshiComposeCount : BaoshiMgr.chessComposeCount;
  }
  selected(bag: number): VoItemData[] {
    return bag === enBag_Diamond ? this.selBaoshiList : this.selChessList;
  }

  clear(): void {
    this.selBaoshiList = [];
    this.selChessList = [];
    this.asked.clear();
    this.endDrag();
  }

  // The drag. There is one at a time, however many fingers touch the screen

  startDrag(item: VoItemData, fromBag: number): void {
    this.dragState = { isDragging: true, item, fromBag };
  }
  endDrag(): void {
    this.dragState = AT_REST;
  }
  getDragState(): DragState {
    return this.dragState;
  }

  canLift({ series }: VoItemData): boolean {
    return !this.dragState.isDragging && !this.asked.has(series);
  }
  noteAsked({ series }: VoItemData): void {
    this.asked.add(series);
  }
  noteAnswered({ series }: VoItemData): void {
    this.asked.delete(series);
  }

  // The board

  getBagGridSize(): { readonly rows: number; readonly cols: number } {
    return { rows: maxRow, cols: maxCol };
  }

  /** The last row and column that hold something. */
  getBound(shape: GridShape): GridPos {
    const rows = shape.flatMap((line, l) => (line.includes(1) ? [l] : []));
    return { row: Math.max(0, ...rows), col: Math.max(0, ...shape.map((line) => line.lastIndexOf(1))) };
  }

  /** On the board only the gems, not what they lie on. */
  getBagItems(bag: number): VoItemData[] {
    const items = App.UserController.bagInfo.getItems(bag, false);
    return bag === enBag_DiamondBoard ? items.filter(({ itemType }) => StdItemType.isBaoshi(itemType)) : items;
  }

  getChessBoardItem(): VoItemData | null {
    const items = App.UserController.bagInfo.getItems(enBag_DiamondBoard, false);
    return items.find(({ itemType }) => StdItemType.isChessboard(itemType)) ?? null;
  }

  findItemsAtPosition(bag: number, row: number, col: number): VoItemData[] {
    return this.getBagItems(bag).filter(({ baoshiData: gem }) => {
      const place = gem?.getGridPos();
      return place && cellsOf(gem!.getShape(), place).some((cell) => cell.row === row && cell.col === col);
    });
  }

  /** `row` and `col` are those of the shape's lower left corner. The dragged gem is in nobody's way. */
  canPlaceItemAtPosition(bag: number, shape: GridShape, row: number, col: number): boolean {
    const bound = this.getBound(shape);
    if (row < 0 || col < 0 || row + bound.row >= maxRow || col + bound.col >= maxCol) return false;
    const dragged = this.dragState.item?.series;
    return cellsOf(shape, { row, col }).every((cell) =>
      this.findItemsAtPosition(bag, cell.row, cell.col).every(({ series }) => series === dragged),
    );
  }

  /** The server's number of the first cell where the gem fits, from the lower left corner on; −1 without any. */
  findCanPlace(item: VoItemData | null): number {
    const gem = item?.baoshiData;
    if (!gem) return NO_PLACE;
    for (let row = 0; row < maxRow; row++)
      for (let col = 0; col < maxCol; col++)
        if (this.canPlaceItemAtPosition(enBag_DiamondBoard, gem.getShape(), row, col))
          return serverCell(gem, { row, col });
    return NO_PLACE;
  }

  // Composing

  /** What is composed at a touch of a button: the lowest qualities first, only so many at once. */
  findCanCompose(bag: number): VoItemData[] | null {
    if (bag !== enBag_Diamond && bag !== enBag_ChessBoard) return null;
    const needed = BaoshiMgr.composeCount(bag);
    const most = maxComposes() * needed;
    const pieces = this.getBagItems(bag)
      .filter((item) => item.getQuality() < BEST)
      .flatMap((item) => Array.from({ length: Math.min(item.count, most) }, () => item));
    const whole = [...groupBy(pieces, (item) => item.getQuality())]
      .sort(([a], [b]) => a - b)
      .flatMap(([, group]) => group.slice(0, group.length - (group.length % needed)));
    return whole.slice(0, most);
  }

  isCanCompose(bag: number): boolean {
    const counts = new Map<number, number>();
    for (const item of this.getBagItems(bag)) {
      const quality = item.getQuality();
      if (quality >= BEST) continue;
      const count = (counts.get(quality) ?? 0) + item.count;
      if (count >= BaoshiMgr.composeCount(bag)) return true;
      counts.set(quality, count);
    }
    return false;
  }

  // Red dots

  checkBaoshiRedPoint(): boolean {
    return isOpen() && (this.isCanCompose(enBag_Diamond) || this.isCanCompose(enBag_ChessBoard));
  }
  checkDrawRedPoint(): boolean {
    return isOpen() && GEM_TICKETS.some((_, i) => this.isCanDraw(i + 1));
  }
  /** The kinds of draws count from 1. */
  isCanDraw(kind: number): boolean {
    const ticket = GEM_TICKETS[kind - 1];
    return !!ticket && App.UserController.bagInfo.getItemNumById(ticket) > 0;
  }
}

const isOpen = (): boolean => CFGFunction.canOpen(FuncId.Baoshi, false);
export const maxComposes = (): number => CFG_DiamondBase.getOrign()?.max_combine_count ?? 0;

/** The number that the server gives the place of a gem. */
export function serverCell({ quality, styleId }: BaoshiItemVo, { row, col }: GridPos): number {
  const cell = BaoshiItemVo.convertToServerGridPos(quality, styleId, row, col);
  return cell.row * maxCol + cell.col;
}
