import type { gameProto } from '#proto';
import { keep } from '../accounts/Accounts';
import type { Item, Series } from '../systems/Bag10';

/** All that a hero owns, by the bag in which it lies. */
export const bagsOf = keep('bags', () => ({
  lastSeries: 0,
  bags: new Map<gameProto.enum_def.BagType, Item[]>(),
}));

export const isSame = (a: Series, b: Series): boolean =>
  a.series === b.series && a.time === b.time && a.server === b.server;
