import { type Role, rule } from '../../residents/cast';
import { readJourney } from '../../tables/journey';
import type { Actor } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { EPOCH_MS } from '../clock';

// What a resident is like at a moment follows from the clock alone, so nothing has to run for it or be caught up.

/** The same number for the same words, from 0 to 1. */
export function chance(...words: readonly (string | number)[]): number {
  let hash = 2166136260;
  for (const letter of words.join('|')) hash = Math.imul(hash ^ letter.codePointAt(0)!, 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

const AWAY = 0.1;
const LATE_MINUTES = 50;

/** Up to 25 minutes early or late, and one day in ten not at all. Days are the server's, minutes those since midnight. */
export function isThere({ id, hours }: Role, day: number, minute: number): boolean {
  if (chance('away', id, day) < AWAY) return false;
  const late = Math.round((chance('late', id, day) - 0.5) * LATE_MINUTES);
  const hour = ((((minute - late) / 60) % 24) + 24) % 24;
  return hours.some(([from, to]) => (from < to ? hour >= from && hour < to : hour >= from || hour < to));
}

export const minuteOf = (now: number): number => new Date(now).getHours() * 60 + new Date(now).getMinutes();
/** `now` in milliseconds. */
export const isHere = (role: Role, now = Date.now()): boolean => isThere(role, openDay(now), minuteOf(now));

const QUARTER_MS = 900_000;
const QUARTERS = 192;
/** When he was last there, in server seconds, to a quarter of an hour. */
export function lastHere(role: Role): number {
  const now = Date.now();
  const before = Array.from({ length: QUARTERS }, (_, i) => now - (i + 1) * QUARTER_MS);
  const at = before.find((time) => isHere(role, time)) ?? before.at(-1)!;
  return Math.floor((at - EPOCH_MS) / 1000);
}

/** Minutes of fighting up to a level, as the journey has it. */
const playedAt = (level: number): number => 0.0138 * level ** 3 * (1 + (level / 88) ** 6) + 0.25 * level;
const PLAYED = readJourney('levels').map((_, i) => playedAt(i + 1));
const [GROWS_FROM, GROWS_BY] = rule('grows');

/** Beginners stay what they are, so that whoever comes late finds some too. */
export function levelOf({ level }: Pick<Role, 'level'>, day: number): number {
  if (level < GROWS_FROM) return level;
  const played = playedAt(level) * (1 + day / GROWS_BY);
  return Math.max(level, PLAYED.findLastIndex((time) => time <= played) + 1);
}

/** With such a share of the player's own attack a resident strikes beside him. */
export function shareOf({ id }: Actor): number {
  const [least, most] = rule('share');
  return (least + chance('share', id) * (most - least)) / 100;
}
