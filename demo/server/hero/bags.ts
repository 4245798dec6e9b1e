import { gameProto } from '#proto';
import { type Actor, keep, sweepers } from '../accounts/Accounts';
import type { Rolls } from './pieces';

type BagType = gameProto.enum_def.BagType;
const { BagType } = gameProto.enum_def;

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

/** Whoever named a bag that there isn't once made it, and others without end. */
sweepers.push((actor) => {
  if (!actor.memory.has('bags')) return false;
  const { bags } = bagsOf(actor);
  const unknown = [...bags].filter(([type, items]) => !(type in BagType) && !items.length);
  for (const [type] of unknown) bags.delete(type);
  return unknown.length > 0;
});

export const isSame = (a: Series, b: Series): boolean =>
  a.series === b.series && a.time === b.time && a.server === b.server;

/** What lies in a bag. Requests may name any: whoever looks into one makes none. */
export const bagOf = (actor: Actor, type: BagType): readonly Item[] => bagsOf(actor).bags.get(type) ?? [];

export function putInto(actor: Actor, type: BagType, item: Item): void {
  const { bags } = bagsOf(actor);
  const items = bags.get(type) ?? [];
  items.push(item);
  bags.set(type, items);
}
export function takeOut(actor: Actor, type: BagType, item: Item): void {
  const items = bagsOf(actor).bags.get(type)!;
  items.splice(items.indexOf(item), 1);
}
