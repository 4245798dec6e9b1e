import type { GridShape } from '../../../../config/struct/cells';
import type { Point } from '../../../../engine/node/space';

// How shaped things lie in a bag. Client and server count on these together, so nothing here remembers anything.

export enum BagType {
  /** What lies in the chest that is open. */
  TEMP,
  /** What helps in the fight. It comes home only with its hero. */
  FIGHT,
  /** What comes home in any case. */
  SAFE,
}
/** Cells of a row, as the tables count them. */
export const WIDTHS = { [BagType.FIGHT]: 12, [BagType.SAFE]: 8 } as const;

/** Of the lower left corner of a thing's rectangle. Rows count from the bottom. */
export interface GridPos {
  readonly row: number;
  readonly col: number;
}
/** As messages tell it: the first filled cell of the top row, with rows from the top. So nothing moves when a bag grows. */
export interface ServerPos {
  readonly x: number;
  readonly y: number;
}

export interface Laid {
  readonly shape: GridShape;
  /** Null if it has no place. */
  readonly at: GridPos | null;
}

export const DOT: GridShape = [[1]];

/** The cells of a bag. */
export class Board {
  private constructor(
    readonly rows: number,
    readonly cols: number,
    private readonly width: number,
    /** Null if all are open. */
    private readonly open: ReadonlySet<number> | null,
  ) {}

  static readonly TEMP = new Board(10, 4, 4, null);

  /** As far as its open cells reach. They count from 1, from the upper left, along rows of this width. */
  static of(cells: readonly number[], width: number): Board {
    let [rows, cols] = [1, 1];
    for (const cell of cells) {
      rows = Math.max(rows, Math.floor((cell - 1) / width) + 1);
      cols = Math.max(cols, ((cell - 1) % width) + 1);
    }
    return new Board(rows, cols, width, new Set(cells));
  }

  /** The number of a cell, from 1. */
  numberOf(row: number, col: number): number {
    return (this.rows - 1 - row) * this.width + col + 1;
  }
  isOpen(row: number, col: number): boolean {
    if (row < 0 || col < 0 || row >= this.rows || col >= this.cols) return false;
    return !this.open || this.open.has(this.numberOf(row, col));
  }
  /** Whether the whole thing lies within the bag's rectangle. */
  holds(shape: GridShape, row: number, col: number): boolean {
    const { row: lastRow, col: lastCol } = boundOf(shape);
    return row >= 0 && col >= 0 && row + lastRow < this.rows && col + lastCol < this.cols;
  }
}

/** The outermost filled column of a shape on one side, with its highest and its lowest filled row, from the top. */
export function edgeOf(shape: GridShape, side: 'left' | 'right') {
  const columns = (shape[0] ?? []).flatMap((_, i) => (shape.some((line) => line[i]) ? i : []));
  const column = columns.at(side === 'left' ? 0 : -1) ?? 0;
  return { column, top: shape.findIndex((line) => line[column]), bottom: shape.findLastIndex((line) => line[column]) };
}

/** How much the middle lies right of the cells'. */
const ASIDE = 2;
/** Where a shape is seen in the middle, from its lower left corner: across, its heaviest row decides. */
export function middleOf(shape: GridShape, size: number): Point {
  let [most, x] = [0, 0];
  for (const line of shape) {
    const places = line.flatMap((isFilled, col) => (isFilled ? (col + 0.5) * size + ASIDE : []));
    const sum = places.reduce((all, place) => all + place, 0);
    if (places.length && sum >= most) [most, x] = [sum, sum / places.length];
  }
  return { x, y: most && (shape.length * size) / 2 };
}

const bounds = new WeakMap<GridShape, GridPos>();
/** The last row and the last column of a shape that aren't empty. */
function boundOf(shape: GridShape): GridPos {
  let bound = bounds.get(shape);
  if (!bound) {
    let [row, col] = [0, 0];
    shape.forEach((cells, r) => {
      const last = cells.lastIndexOf(1);
      if (last < 0) return;
      row = r;
      col = Math.max(col, last);
    });
    bounds.set(shape, (bound = { row, col }));
  }
  return bound;
}

export function covers({ shape, at }: Laid, row: number, col: number): boolean {
  return !!at && shape[at.row + shape.length - 1 - row]?.[col - at.col] === 1;
}

/** Whether it's true of a cell that a shape takes there. */
export function someCell(
  shape: GridShape,
  row: number,
  col: number,
  test: (row: number, col: number) => boolean,
): boolean {
  for (let r = 0; r < shape.length; r++)
    for (let c = 0; c < shape[r]!.length; c++)
      if (shape[r]![c] && test(row + shape.length - 1 - r, col + c)) return true;
  return false;
}

/** Whether a shape would lie on another thing there. */
export const isOn = (shape: GridShape, row: number, col: number, other: Laid): boolean =>
  someCell(shape, row, col, (r, c) => covers(other, r, c));

/** Whether one of the two hides the other. */
export function isCongruent(shape: GridShape, at: GridPos, other: Laid): boolean {
  if (!other.at) return false;
  const isWithin = (inner: Laid, outer: Laid): boolean =>
    !someCell(inner.shape, inner.at!.row, inner.at!.col, (r, c) => !covers(outer, r, c));
  const own = { shape, at };
  return isWithin(own, other) || isWithin(other, own);
}

/** Whether it fits there, on open cells. */
export const isOnBoard = (board: Board, shape: GridShape, row: number, col: number): boolean =>
  board.holds(shape, row, col) && !someCell(shape, row, col, (r, c) => !board.isOpen(r, c));

export const isFree = (board: Board, shape: GridShape, row: number, col: number, others: readonly Laid[]): boolean =>
  isOnBoard(board, shape, row, col) && !others.some((other) => isOn(shape, row, col, other));

/** The first free place from the top on, and from the left. Null if there is none. */
export function findPlace(board: Board, shape: GridShape, others: readonly Laid[]): GridPos | null {
  for (let row = board.rows - 1; row >= 0; row--)
    for (let col = 0; col < board.cols; col++) if (isFree(board, shape, row, col, others)) return { row, col };
  return null;
}

/** Lays things one after the other on an empty board. Null if one of them finds no place. */
export function layAll(board: Board, things: readonly { readonly shape: GridShape }[]): readonly GridPos[] | null {
  const laid: Laid[] = [];
  const places: GridPos[] = [];
  for (const { shape } of things) {
    const at = findPlace(board, shape, laid);
    if (!at) return null;
    places.push(at);
    laid.push({ shape, at });
  }
  return places;
}

/** Whether so much can be put back into a chest. What lies in it doesn't count: it makes room. */
export const fitsIntoChest = (things: readonly { readonly shape: GridShape }[]): boolean =>
  things.length === 0 || !!layAll(Board.TEMP, things);

// The two ways to count

const firstOf = (shape: GridShape): number => Math.max(0, shape[0]!.indexOf(1));

export const toLocal = (shape: GridShape, { x, y }: ServerPos, rows: number): GridPos => ({
  row: rows - (y + shape.length),
  col: x - firstOf(shape),
});
export const toServer = (shape: GridShape, { row, col }: GridPos, rows: number): ServerPos => ({
  x: col + firstOf(shape),
  y: rows - (row + shape.length),
});
