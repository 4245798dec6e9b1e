import type { gameProto } from '#proto';
import { keep } from '../accounts/Accounts';
import type { Item } from '../systems/Bag10';

/** All that a hero owns, by the bag in which it lies. */
export const bagsOf = keep('bags', () => ({
  lastSeries: 0,
  bags: new Map<gameProto.enum_def.BagType, Item[]>(),
}));
