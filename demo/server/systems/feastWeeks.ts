import type { CyclicRankRow } from '../../../src/config/autoCFG/rows/cyclic';
import { roleOf } from '../../residents/cast';
import { rowsOf, rulesIn } from '../../tables/table';
import { feasts, type Theme, WISHES } from '../../tables/town/feasts';
import type { Accounts, Actor } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { residentsOf } from '../hero/heroes';
import type { Ranks } from '../hero/Ranks';
import { chance, levelOf } from '../hero/residents';

// Which feast runs, and who stands where in it.

const WEEK = 7;
/** The first one begins on the eighth day of the server. Each takes a week, and the next follows at once. */
export const weekOf = (day = openDay()): number => Math.floor((day - 1) / WEEK);

const FEASTS = (Object.keys(WISHES) as Theme[]).map((theme) => ({
  base: rulesIn(feasts, `CFG_LAD_${theme}Base`),
  bands: rowsOf(feasts, `CFG_LAD_${theme}Rank`),
  wishBands: rowsOf(feasts, `CFG_LAD_${theme}PrayRank`),
  goals: rowsOf(feasts, `CFG_LAD_${theme}Reach`),
  wishGoals: rowsOf(feasts, `CFG_LAD_${theme}PrayReach`),
  wishes: rowsOf(feasts, WISHES[theme]),
  gifts: rowsOf(feasts, `CFG_LAD_${theme}Gift`),
  uses: rowsOf(feasts, `CFG_LAD_${theme}Consume`),
  payments: rowsOf(feasts, `CFG_LAD_${theme}Recharge`),
}));
export type Feast = (typeof FEASTS)[number];
/** 0 while there is none. */
export const themeOf = (week: number): number => (week > 0 ? ((week - 1) % FEASTS.length) + 1 : 0);
export const feastOf = (week: number): Feast | undefined => FEASTS[themeOf(week) - 1];

/** Residents gain so much for each of their levels, at most. */
const MOST_A_LEVEL = 60;
const HOURS = 24 * WEEK;
/**
 * What a resident has gained by now follows from the clock. Each has better and worse weeks, and all are keenest at the
 * beginning: so somebody holds a place from the first evening on.
 */
export function gainedBy(actor: Actor, week: number, what: string): number {
  const role = roleOf(actor.account.name);
  if (!role) return 0;
  const now = Date.now();
  const gone = weekOf(openDay(now)) === week ? ((openDay(now) - 1) % WEEK) * 24 + new Date(now).getHours() : HOURS;
  const zeal = 0.1 + 0.9 * chance(what, role.id, week);
  return Math.floor((MOST_A_LEVEL * levelOf(role, (week + 1) * WEEK) * zeal * Math.sqrt(gone / HOURS)) / 100) * 100;
}

export interface Place {
  readonly actor: Actor;
  readonly rank: number;
  readonly score: number;
}
/** Whoever has too little for a place leaves it free and takes the next that he has enough for. */
export function placesOf(
  accounts: Accounts,
  players: Ranks,
  bands: readonly CyclicRankRow[],
  scoreOf: (actor: Actor) => number,
): Place[] {
  const last = bands.at(-1)!.range[1]!;
  const all = [...accounts.actorsOf(players.best(last)), ...residentsOf(accounts)];
  const rivals = all.map((actor) => ({ actor, score: scoreOf(actor) }));
  const places: Place[] = [];
  for (const one of rivals.sort((a, b) => b.score - a.score || a.actor.id - b.actor.id)) {
    const band = bands.find(({ rank_min_score }) => rank_min_score <= one.score);
    const rank = Math.max((places.at(-1)?.rank ?? 0) + 1, band?.range[0] ?? Number.POSITIVE_INFINITY);
    if (rank > last) break;
    places.push({ ...one, rank });
  }
  return places;
}
export const rewardOf = (bands: readonly CyclicRankRow[], rank: number) =>
  bands.find(({ range }) => range[0]! <= rank && rank <= range[1]!)!.awards;
