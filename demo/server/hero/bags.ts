import type { gameProto } from '#proto';
import { type Actor, keep } from '../accounts/Accounts';
import type { Rolls } from './pieces';

type BagType = gameProto.enum_def.BagType;

export interface Series {
  readonly time: number;
  readonly series: number;
  readonly server: number;
}

/** What lies in a bag or is worn. */
export interface Item extends Rolls {
  readonly series: Series;
  readonly id: number;
  count: number;
  bullets?: Rolls['bullets'];
  /** Star iron that a weapon has eaten. */
  iron?: number;
}

/** All that a hero owns, by the bag in which it lies. */
export const bagsOf = keep('bags', () => ({
  lastSeries: 0,
  bags: new Map<BagType, Item[]>(),
}));

export const isSame = (a: Series, b: Series): boolean =>
  a.series === b.series && a.time === b.time && a.server === b.server;

export function bagOf(actor: Actor, type: BagType): Item[] {
  const { bags } = bagsOf(actor);
  if (!bags.has(type)) bags.set(type, []);
  return bags.get(type)!;
}
