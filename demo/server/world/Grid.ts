import type { Body } from './Body';
import type { Place } from './Line';

/** Pixels. */
const CELL = 200;
/** More cells than any land has in a row. */
const ROW = 2 ** 16;

export interface Cell {
  readonly column: number;
  readonly row: number;
}
const cellAt = ({ x, y }: Place): Cell => ({ column: Math.floor(x / CELL), row: Math.floor(y / CELL) });
const keyOf = ({ column, row }: Cell): number => row * ROW + column;
const isWithin = (reach: number, a: Cell, b: Cell): boolean =>
  (a.column - b.column) ** 2 + (a.row - b.row) ** 2 <= reach ** 2;

/** Knows who is where in a land, cell by cell, so that nobody has to be compared with everybody. */
export class Grid {
  private readonly bodies = new Map<number, Set<Body>>();
  private readonly cells = new Map<Body, Cell>();

  /** The body's new cell and the one where it was. Null if it is still there. */
  move(body: Body, place: Place): { readonly from: Cell | null; readonly to: Cell } | null {
    const to = cellAt(place);
    const from = this.cells.get(body) ?? null;
    if (from && keyOf(from) === keyOf(to)) return null;
    this.remove(body);
    this.cells.set(body, to);
    const others = this.bodies.get(keyOf(to));
    if (others) others.add(body);
    else this.bodies.set(keyOf(to), new Set([body]));
    return { from, to };
  }

  remove(body: Body): void {
    const cell = this.cells.get(body);
    if (!cell) return;
    this.cells.delete(body);
    this.bodies.get(keyOf(cell))!.delete(body);
  }

  isWithin(reach: number, cell: Cell, body: Body): boolean {
    const other = this.cells.get(body);
    return !!other && isWithin(reach, cell, other);
  }

  /** Visits everybody within so many cells of one cell who isn't as near to the other. */
  visit(reach: number, near: Cell, other: Cell | null, action: (body: Body) => void): void {
    for (let row = near.row - reach; row <= near.row + reach; row++)
      for (let column = near.column - reach; column <= near.column + reach; column++) {
        const cell = { column, row };
        if (isWithin(reach, near, cell) && !(other && isWithin(reach, other, cell)))
          this.bodies.get(keyOf(cell))?.forEach(action);
      }
  }
}
