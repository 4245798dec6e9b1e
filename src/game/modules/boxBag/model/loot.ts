import type { AbyssItemsRow } from '../../../../config/autoCFG/rows/abyss';
import { type Board, covers, type Laid, someCell } from './grid';

// What the things of abyss and realm do together. Client and server count on these together, so nothing here remembers
// anything.

export enum AbyssItemType {
  Weapon = 1,
  FightItem,
  PriceItem,
  Collection,
}

/** What decides about a thing, without its texts. */
type Row = Omit<AbyssItemsRow, 'name' | 'desc'>;
interface Weapon {
  readonly sub_type: number;
  readonly attsType: number;
  readonly range_type?: number;
}

export interface Thing extends Laid {
  /** Null if the tables don't know it. */
  readonly row: Row | null;
  /** The item that a weapon stands for. */
  readonly weapon: Weapon | null;
  /** Its quality: that of a weapon stands in its row. */
  readonly grade: number;
}

/** What can't become better. */
export const BEST = 10;

export const isWeapon = ({ row }: Pick<Thing, 'row'>): boolean => row?.type === AbyssItemType.Weapon;

/** What comes of it when two are laid on each other: the better one, and one step more. Null if they stay two. */
export function merge(a: Thing, b: Thing): { readonly id: number; readonly quality: number } | null {
  if (!a.row || !b.row || a.row.type !== b.row.type || a.grade >= BEST || b.grade >= BEST) return null;
  const quality = Math.max(a.grade, b.grade) + 1;
  if (!isWeapon(a)) return a.row.id === b.row.id ? { id: a.row.id, quality } : null;
  if (!a.weapon || a.weapon.sub_type !== b.weapon?.sub_type) return null;
  // Weapons of a kind count down as they get better.
  return { id: (a.grade > b.grade ? a : b).row!.id - 1, quality };
}

/** What a number of its row has grown to. */
export const valueAt = ({ v0, v1 }: { readonly v0: number; readonly v1: number }, quality: number): number =>
  v0 + v1 * (quality - 1);

/** Whether a thing strengthens a weapon of this element. */
export const strengthens = (effect: number, weapon: Weapon | null): boolean =>
  effect >= 0 && !!weapon && (effect === 0 || effect === weapon.attsType);

/** Whether a thing lies in one of the eight cells around another one's. */
export function isBeside(one: Laid, other: Laid, board: Board): boolean {
  if (!one.at || !other.at) return false;
  return someCell(other.shape, other.at.row, other.at.col, (row, col) => {
    if (row < 0 || col < 0 || row >= board.rows || col >= board.cols) return false;
    for (let r = row - 1; r <= row + 1; r++)
      for (let c = col - 1; c <= col + 1; c++) if ((r !== row || c !== col) && covers(one, r, c)) return true;
    return false;
  });
}

/** Money with what a run adds to it, in ten-thousandths. Whole numbers, or 114 % would come out of 115. */
export const withRate = (money: number, rate: number): number => Math.floor((money * (10_000 + rate)) / 10_000);
export const percentOf = (rate: number): number => Math.floor((10_000 + rate) / 100);
