import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { CampaignMapHelper } from '../../../src/game/modules/campaign/model/CampaignMapHelper';
import { accountOf, CAST, isResident } from '../../residents/cast';
import { readRuns } from '../../tables/adventure/runs';
import { signOf, war as tables } from '../../tables/adventure/war';
import { whenOpen } from '../../tables/core/openings';
import { rowsOf, rulesIn } from '../../tables/table';
import { some } from '../../tables/words';
import { type Accounts, type Actor, save } from '../accounts/Accounts';
import { heirloom } from '../accounts/heirlooms';
import { townOf } from '../accounts/homeServers';
import { register } from '../accounts/registers';
import { dayOf as calendarDay, SINCE_MONDAY, serverSeconds } from '../clock';
import { pick } from '../luck';
import { propertyOf } from './body';
import { gain } from './goods';
import { meets } from './meets';
import { change } from './presence';
import { Ranks } from './Ranks';
import { timeLeft } from './runKinds';

// The war of the two towns: who has lit which cell, and what a hero does for it.

export const RULES = rulesIn(tables, 'CFG_SparkExpeditionBase');
export const CITIES = rowsOf(tables, 'CFG_SparkExpBuild');
/** The other cities belong to dragons. */
export const DRAGONS = CITIES.slice(2);
const EVENTS = rowsOf(tables, 'CFG_SparkExpEvent');
export const { COUNT, getNeighborList: besides } = CampaignMapHelper;
const COVERED = new Set(CITIES.flatMap(({ grids }) => grids));
export const isCity = (cell: number): boolean => COVERED.has(cell);

/** What lies on a cell, as the player's map knows it. */
export enum Kind {
  Plain,
  Errand,
  Find,
  Beast,
}
export const ERRANDS = readRuns('war-errands').map((line) => ({
  idx: Number(line.idx),
  ground: line.ground!,
  event: Number(line.event),
  params: JSON.parse(line.params!) as readonly number[],
  count: Number(line.count),
  seconds: 60 * Number(line.minutes),
  score: Number(line.score),
  effort: Number(line.effort),
  go: Number(line.go),
}));
const FINDS = new Map(
  readRuns('war-finds').map(({ sign, kind, idx }) => [sign!, { kind: Number(kind), idx: Number(idx) }] as const),
);
const BEASTS = EVENTS.filter(({ id }) => id === Kind.Beast);

export interface Find {
  readonly kind: Kind.Find | Kind.Beast;
  /** Its row among those of its kind. */
  readonly idx: number;
  readonly score: number;
  readonly awards: RewardList;
  /** If it is a beast, the first of its monsters. */
  readonly monster: number;
}
/** What waits on a cell, also before anybody knows. */
export function findOn(cell: number): Find | null {
  const found = FINDS.get(signOf(cell));
  if (!found) return null;
  const idx = found.kind === Kind.Beast ? BEASTS[cell % BEASTS.length]!.idx : found.idx;
  const { score, awards, bossId } = EVENTS.find((event) => event.id === found.kind && event.idx === idx)!;
  return { kind: found.kind, idx, score, awards, monster: bossId[0] ?? 0 };
}

const GROUNDS = new Set(ERRANDS.map(({ ground }) => ground));
const MEADOW = '.';
/** Which errand waits on a cell once nothing else does. */
export const groundOf = (cell: number): string => (GROUNDS.has(signOf(cell)) ? signOf(cell) : MEADOW);

// What is kept

export interface Cell {
  /** The town that has lit it. */
  readonly town: number;
  /** Who did, by his number. His copy guards what was found there. */
  readonly by: number;
}
export interface Standing {
  day: number;
  week: number;
}
/** How a day has ended, by town. */
export interface Report {
  readonly day: number;
  readonly cells: readonly [number, number];
  /** What brings something each day. */
  readonly sites: readonly [number, number];
  readonly best: readonly { readonly id: number; readonly score: number }[];
  readonly awards: readonly [RewardList, RewardList];
}
/** What a day has brought somebody besides his town's reward. */
export interface Deeds {
  readonly day: number;
  /** Guests whom his copies have held off, and those who have won. */
  held: number;
  lost: number;
  readonly places: { readonly period: Period; readonly rank: number }[];
}
export interface War {
  /** Of the calendar below. */
  day: number;
  readonly cells: Map<number, Cell>;
  /** Where somebody is busy: who, and until when. */
  readonly claims: Map<number, { readonly by: number; readonly until: number }>;
  readonly scores: Map<number, Standing>;
  /** By dragon's city: who has felled it last. */
  readonly slayers: Map<number, string>;
  /** Cells whose beasts were felled. */
  felled: Set<number>;
  /** By dragon's city: the day on which a player has felled it. Until the next one both towns leave it alone. */
  tamed: Map<number, number>;
  /** By cell: whose copy was challenged there today, and whether it has held. */
  duels: Map<number, { readonly whose: number; readonly isHeld: boolean }>;
  /** By cell: how strong those are who were woken there, and the share of their health that is left. */
  wounded: Map<number, { readonly level: number; readonly left: number }>;
  /** How much the residents of each town have done today. */
  done: [number, number];
  isEvening: boolean;
  /** Cells by which the residents of the second town lead a day. */
  lead: number;
  /** The town that has won the last war; 0 before the first one. */
  winner: number;
  report: Report | null;
  /** Earlier reports. What somebody hasn't fetched of them waits until he comes. */
  past: readonly Pick<Report, 'day' | 'awards'>[];
  /** By the numbers of heroes: what they haven't heard yet. */
  deeds: Map<number, readonly Deeds[]>;
}

const CHRONICLER = '点灯的老陈';
const wars = heirloom<War>('war', (_, keeper) => keeper.account.accounts.eldest(keeper));
/** He writes down who has lit what; without residents, whoever comes first. */
function chroniclerOf(accounts: Accounts): Actor | null {
  const keepers = [...wars.keepers(accounts)];
  return keepers.sort((a, b) => wars.of(b)!.day - wars.of(a)!.day)[0] ?? null;
}
export function warOf(accounts: Accounts, begin: () => War): War | null {
  let keeper = chroniclerOf(accounts);
  if (!keeper) {
    const role = CAST.find(({ name }) => name === CHRONICLER);
    keeper = (role && accounts.find(accountOf(role))?.actors[0]) ?? accounts.eldest();
    if (keeper) wars.give(keeper, begin());
  }
  const war = keeper && wars.of(keeper)!;
  // It may have begun before anybody could fight in it.
  if (war && !war.felled) Object.assign(war, { felled: new Set(), tamed: new Map(), duels: new Map() });
  if (war) war.wounded ??= new Map();
  if (war && !war.past) Object.assign(war, { past: [], deeds: new Map() });
  return war;
}
/** What still waits there in this war. */
export const findIn = ({ felled }: War, cell: number): Find | null => (felled.has(cell) ? null : findOn(cell));
/** The war, and what a hero has from it or did for it, are written at once. */
export function record(accounts: Accounts, ...actors: readonly Actor[]): void {
  const keeper = chroniclerOf(accounts);
  save(...new Set([...(keeper ? [keeper] : []), ...actors]));
}

interface Errand {
  readonly cell: number;
  readonly idx: number;
  progress: number;
  /** Server seconds. */
  readonly until: number;
}
interface Warrior {
  /** The day of the war to which his energy belongs, and how much of that he has used. */
  day: number;
  used: number;
  errands: readonly Errand[];
  /** The day on which he joined, and the last one whose reward he has got. */
  readonly since: number;
  paid: number;
  /** On this day he has last heard how earlier ones went. */
  heard?: number;
  /** He was too slow for an errand, and doesn't know it yet. */
  hasMissed?: boolean;
  /** Energy that he has put into a fight which isn't over. */
  stake?: number;
}
export const warriors = heirloom<Warrior>('warrior', () => null);
/** What a hero is doing. He takes part from the moment on in which he may. */
export function warriorOf(actor: Actor): Warrior | null {
  if (!warriors.of(actor) && meets(actor, whenOpen(FuncId.Spark)))
    warriors.give(actor, { day: 0, used: 0, errands: [], since: dayOf(Date.now()), paid: 0 });
  return warriors.of(actor) ?? null;
}

/** Whether the reward of a day still waits for him. */
export const isOwed = (actor: Actor, { day }: Pick<Report, 'day'>): boolean => {
  const warrior = warriors.of(actor);
  return !!warrior && warrior.since <= day && warrior.paid < day;
};

// Days

const WEEK = 7;
/** Days of the war are counted from the calendar's first Monday on. */
export const dayOf = (ms: number): number => calendarDay(serverSeconds(ms)) - (WEEK - SINCE_MONDAY);
/** From Monday on. */
export const weekdayOf = (day: number): number => day % WEEK;
const SUNDAY = 6;
export const isRest = (day: number): boolean => weekdayOf(day) === SUNDAY;
/** Until the lamps go out, on Sunday at midnight. */
export const secondsLeft = (now = Date.now()): number =>
  Math.floor((new Date(now).setHours(24 * (SUNDAY - weekdayOf(dayOf(now))), 0, 0, 0) - now) / 1000);
/** Its number; 0 on the day of rest. */
export const gameOf = ({ day }: War): number => (isRest(day) ? 0 : Math.floor(day / WEEK) + 1);

// Land

export const sideOf = ({ server }: Pick<Actor, 'server'>): number => townOf(server);
export const isBeside = ({ cells }: War, town: number, cell: number): boolean =>
  cells.get(cell)?.town === town || besides(cell).some((next) => cells.get(next)?.town === town);
export function cellsOf({ cells }: War): [number, number] {
  const count = [0, 0] as [number, number];
  for (const { town } of cells.values()) count[town - 1]!++;
  return count;
}
/** Only the two main cities are lit. */
export const firstLand = (): Map<number, Cell> =>
  new Map(CITIES.slice(0, 2).flatMap(({ id, grids }) => grids.map((cell) => [cell, { town: id, by: 0 }] as const)));

// What a hero does

/** Energy used today. */
export const usedBy = (actor: Actor, war: War): number => {
  const warrior = warriorOf(actor);
  return warrior?.day === war.day ? warrior.used : 0;
};
/** That of the day goes first, then what he has been given. */
export function spend(actor: Actor, war: War, energy: number): boolean {
  const used = usedBy(actor, war);
  const free = Math.max(0, RULES.max_energy - used);
  const given = propertyOf(actor, Prop.sparkExpeditionEnergy);
  if (free + given < energy) return false;
  Object.assign(warriorOf(actor)!, { day: war.day, used: used + Math.min(free, energy) });
  if (energy > free) change(actor, { [Prop.sparkExpeditionEnergy]: given - (energy - free) });
  return true;
}
/** The server has ended before his fight did. */
export function giveBack(actor: Actor, { claims }: War): void {
  const warrior = warriors.of(actor);
  if (!warrior?.stake) return;
  gain(actor, [some(Prop.sparkExpeditionEnergy, warrior.stake)]);
  warrior.stake = 0;
  const isBusy = (cell: number): boolean => warrior.errands.some((errand) => errand.cell === cell);
  for (const [cell, { by }] of claims) if (by === actor.id && !isBusy(cell)) claims.delete(cell);
  record(actor.account.accounts, actor);
}
export function score({ scores }: War, id: number, points: number): void {
  const standing = scores.get(id) ?? { day: 0, week: 0 };
  const next = { day: standing.day + points, week: standing.week + points };
  scores.set(id, next);
  for (const period of PERIODS) if (next[period] > 0) orders.get(scores)?.[period].set(id, next[period]);
}
/** Its scores begin anew. */
export function beginDay({ scores }: War): void {
  for (const standing of scores.values()) standing.day = 0;
  const known = orders.get(scores);
  if (known) known.day = new Ranks();
}
/** The copy of a player has been challenged. At midnight he reads how it went. */
export function defend({ duels }: War, cell: number, whose: Actor, isHeld: boolean): void {
  if (!isResident(whose)) duels.set(cell, { whose: whose.id, isHeld });
}
/** He has taken a cell, a find or a city. */
export function takeStep(actor: Actor): void {
  change(actor, { [Prop.growUpFundVal3]: propertyOf(actor, Prop.growUpFundVal3) + 1 });
}
export const errandRow = (idx: number) => ERRANDS.find((row) => row.idx === idx)!;
export const isDone = ({ idx, progress }: Errand): boolean => progress >= errandRow(idx).count;

const DUNGEON = 100;
const FINISHED_DUNGEON = 2;
/** Of the errands of a ground, one that he can still do today. */
function errandFor(actor: Actor, cell: number): (typeof ERRANDS)[number] | null {
  const canDo = ({ event, params: [place = 0], go }: (typeof ERRANDS)[number]): boolean =>
    meets(actor, whenOpen(go)) &&
    (event !== FINISHED_DUNGEON || timeLeft(actor, (place - DUNGEON) as Parameters<typeof timeLeft>[1]) > 0);
  // The first cell to which he is led may lie on a ridge. Whoever has lit none yet begins as on a meadow.
  const isFirst = !propertyOf(actor, Prop.growUpFundVal3);
  const here = ERRANDS.filter(({ ground }) => ground === (isFirst ? MEADOW : groundOf(cell)));
  const fitting = here.filter(canDo);
  return fitting.length ? pick(fitting) : (here.at(-1) ?? null);
}

export type Outcome = { readonly refusal: string } | { readonly find: Find | null };
/**
 * He begins to light a cell. What lies there is found at once; plain land asks for an errand first, which may also be done
 * again on one's own.
 */
export function explore(actor: Actor, war: War, cell: number): Outcome {
  const refuse = (refusal: string): Outcome => ({ refusal });
  const [warrior, town] = [warriorOf(actor), sideOf(actor)];
  if (isRest(war.day)) return refuse('今天熄灯休息，明天再出发');
  if (!warrior) return refuse('星火远征尚未开放');
  if (!(cell >= 0 && cell < COUNT) || isCity(cell) || !isBeside(war, town, cell)) return refuse('尚未连地');
  if (war.claims.has(cell)) return refuse('其他人正在占领');
  const find = findIn(war, cell);
  if (find && war.cells.has(cell)) return refuse('这里已经有人守着了');
  const errand = find ? null : errandFor(actor, cell);
  if (errand && warrior.errands.length >= RULES.max_task_num) return refuse('当前占领/探索中的领土已达上限');
  if (!spend(actor, war, RULES.event_consume)) return refuse('体力不足');
  if (errand) {
    const until = serverSeconds() + errand.seconds;
    warrior.errands = [...warrior.errands, { cell, idx: errand.idx, progress: 0, until }];
    war.claims.set(cell, { by: actor.id, until });
  } else {
    war.cells.set(cell, { town, by: actor.id });
    gain(actor, RULES.event_award);
    takeStep(actor);
    // A beast brings its points to whoever wakes it.
    if (find?.kind === Kind.Find) score(war, actor.id, find.score);
  }
  record(actor.account.accounts, actor);
  return { find };
}

/** The errand on a cell is over. Only one that is done lights it and pays. */
export function endErrand(actor: Actor, war: War, cell: number): void {
  const warrior = warriors.of(actor);
  const errand = warrior?.errands.find((one) => one.cell === cell);
  const isHis = war.claims.get(cell)?.by === actor.id;
  if (isHis) war.claims.delete(cell);
  if (!warrior || !errand) return;
  warrior.errands = warrior.errands.filter((one) => one !== errand);
  if (isDone(errand)) {
    if (isHis) war.cells.set(cell, { town: sideOf(actor), by: actor.id });
    score(war, actor.id, errandRow(errand.idx).score);
    gain(actor, RULES.event_award);
    takeStep(actor);
  }
  record(actor.account.accounts, actor);
}

/** He has done something that an errand may ask for. Gives those that have come farther. */
export function advance(actor: Actor, event: number, about: number | null, times: number): readonly Errand[] {
  const now = serverSeconds();
  return (warriors.of(actor)?.errands ?? []).filter((errand) => {
    const { event: asked, params, count } = errandRow(errand.idx);
    const counts = asked === event && (!params.length || params.includes(about ?? 0));
    if (!counts || errand.progress >= count || errand.until <= now) return false;
    errand.progress = Math.min(count, errand.progress + times);
    return true;
  });
}

// Ranks

const BANDS = {
  day: rowsOf(tables, 'CFG_SparkExpDayRankAward'),
  week: rowsOf(tables, 'CFG_SparkExpWeekRankAward'),
};
type Period = keyof typeof BANDS;
export const awardsOf = (period: Period, rank: number): RewardList =>
  BANDS[period].find(({ range: [first = 0, last = 0] }) => first <= rank && rank <= last)?.awards ?? [];

const PERIODS = ['day', 'week'] as const;
/** In which order the scores of a war have their heroes. */
const orders = new WeakMap<War['scores'], Record<Period, Ranks>>();
function orderOf({ scores }: War, period: Period): Ranks {
  const ranksBy = (what: Period): Ranks =>
    new Ranks([...scores].filter(([, one]) => one[what] > 0).map(([id, one]) => [id, one[what]]));
  const known = orders.get(scores) ?? { day: ranksBy('day'), week: ranksBy('week') };
  orders.set(scores, known);
  return known[period];
}
// They are in order before the first one asks.
register((accounts) => {
  const keeper = chroniclerOf(accounts);
  if (keeper) orderOf(wars.of(keeper)!, 'week');
});

/** Places behind it bring nothing. */
const LAST = Math.max(...Object.values(BANDS).flatMap((rows) => rows.map(({ range }) => range[1] ?? 0)));
/** The best of both towns. Who has less than a place asks for stands on the first one whose score he has. */
export function ranking(war: War, period: Period): readonly { id: number; rank: number; score: number }[] {
  let last = 0;
  return orderOf(war, period)
    .best(LAST)
    .map((id) => {
      const score = war.scores.get(id)![period];
      const first = BANDS[period].find(({ condValue = 0 }) => condValue <= score)?.range[0] ?? 1;
      last = Math.max(last + 1, first);
      return { id, score, rank: last };
    });
}
/** From 1; 0 for somebody who has done nothing yet. */
export function rankIn(war: War, period: Period, id: number): number {
  const best = ranking(war, period);
  const place = orderOf(war, period).placeOf(id);
  // Behind the last band everybody stands right after the one before him.
  return place > best.length ? best.at(-1)!.rank + place - best.length : (best[place - 1]?.rank ?? 0);
}
