import type { gameProto } from '#proto';
import { type Actor, keep } from '../accounts/Accounts';

export const SETTINGS_SIZE = 1024;

/** What a player has set. Hardly any of the bytes mean something here. Zeros make the client fill in its own defaults. */
export const settingsOf = keep('settings', () => ({ bytes: new Uint8Array(SETTINGS_SIZE) }));

/** The settings of half a byte, and among them that of the first bag. The lower half comes first. */
const HALVES = 256;
const FIRST_BAG = 4;

/** Up to which colour gear falls apart as soon as it would come into a bag. 0: everything is kept. */
export function unwantedIn(actor: Actor, bag: gameProto.enum_def.BagType): number {
  const place = FIRST_BAG + bag;
  const both = settingsOf(actor).bytes[HALVES + Math.floor(place / 2)]!;
  return place % 2 ? both >> 4 : both & 0x0f;
}
