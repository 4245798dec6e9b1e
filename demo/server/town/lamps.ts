import type { RewardList } from '../../../src/config/struct/cells';
import { accountOf, CAST, isResident, TEMPERS } from '../../residents/cast';
import { rulesOf } from '../../tables/adventure/runs';
import { war as tables } from '../../tables/adventure/war';
import { rowsOf } from '../../tables/table';
import { letterFor } from '../../tables/town/letters';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { attackOf } from '../hero/arena';
import { type Parcel, write } from '../hero/mail';
import { chance, minuteOf } from '../hero/residents';
import {
  awardsOf,
  beginDay,
  besides,
  CITIES,
  COUNT,
  cellsOf,
  type Deeds,
  dayOf,
  defend,
  ERRANDS,
  endErrand,
  findIn,
  firstLand,
  groundOf,
  isCity,
  isDone,
  isOwed,
  isRest,
  Kind,
  type Report,
  ranking,
  record,
  score,
  sideOf,
  type War,
  warOf,
  warriors,
  weekdayOf,
} from '../hero/war';

// The days of the war: what the residents light by the clock, and how midnight and Sunday end it.

const SETTINGS = rulesOf('war-rules');
const [LEAD, LEAD_STEP, LEAD_MOST] = ['lead', 'lead_step', 'lead_most'].map((name) => Number(SETTINGS[name])) as [
  number,
  number,
  number,
];
/** Cells by which a day may differ from the next. */
const VARIES = 4;
const LEAST_LEVEL = 51;

const begin = (day: number, before?: War): War => ({
  day,
  cells: firstLand(),
  claims: new Map(),
  scores: new Map(),
  slayers: new Map(),
  felled: new Set(),
  tamed: new Map(),
  duels: new Map(),
  wounded: new Map(),
  done: [0, 0],
  isEvening: false,
  lead: before?.lead ?? LEAD,
  winner: before?.winner ?? 0,
  report: before?.report ?? null,
  past: before?.past ?? [],
  deeds: before?.deeds ?? new Map(),
});

// What residents do

interface Fighter {
  readonly actor: Actor;
  readonly share: number;
}
/** Those who take part, by town. */
const fightersOf = (accounts: Accounts, least = LEAST_LEVEL): readonly [readonly Fighter[], readonly Fighter[]] => {
  const all = CAST.filter(({ level }) => level >= least).flatMap((role) => {
    const actor = accounts.find(accountOf(role))?.actors[0];
    return actor ? { actor, share: TEMPERS.get(role.temper)!.war } : [];
  });
  const of = (town: number) => all.filter(({ actor }) => sideOf(actor) === town);
  return [of(1), of(2)];
};
type Fighters = ReturnType<typeof fightersOf>;

/** Residents of a town. Those who are about as strong as a hero come first. */
function peersOf(town: number, hero: Actor): readonly Actor[] {
  const far = (one: Actor): number => Math.abs(attackOf(one) - attackOf(hero));
  return fightersOf(hero.account.accounts, 1)
    [town - 1]!.map(({ actor }) => actor)
    .sort((a, b) => far(a) - far(b));
}
/** Three or four of his town come along to a dragon, but none who is there already. */
export const companionsOf = (hero: Actor, { day }: War, there: { has(id: number): boolean }): readonly Actor[] =>
  peersOf(sideOf(hero), hero)
    .filter(({ id }) => !there.has(id))
    .slice(0, chance('companions', day, hero.id) < 0.5 ? 3 : 4);

const CHOICE = 3;
/** Who defends a find: the player who has it, or else one of its town who is about as strong as his visitor. */
export function guardianOf({ cells, day }: War, cell: number, visitor: Actor): Actor | null {
  const { town, by } = cells.get(cell)!;
  const holder = visitor.account.accounts.actorOf(by);
  if (holder && !isResident(holder)) return holder;
  const near = peersOf(town, visitor).slice(0, CHOICE);
  return near[Math.floor(chance('guardian', day, cell) * near.length)] ?? holder;
}

function oneOf(fighters: readonly Fighter[], luck: number): Actor {
  let left = luck * fighters.reduce((sum, { share }) => sum + share, 0);
  return (fighters.find(({ share }) => (left -= share) < 0) ?? fighters.at(-1)!).actor;
}

const EFFORTS = new Map(ERRANDS.map(({ ground, effort }) => [ground, effort]));
const effortOf = (cell: number): number => EFFORTS.get(groundOf(cell)) ?? 1;
const POINTS = new Map(ERRANDS.map(({ ground, score: points }) => [ground, points]));

/** How far all cells look from each main city, the nearest first: the steps to them, and how hard they are to walk. */
const WAYS = CITIES.slice(0, 2).map(({ grid }) => {
  const steps = new Map([[grid, 0]]);
  for (const [cell, far] of steps) for (const next of besides(cell)) if (!steps.has(next)) steps.set(next, far + 1);
  const wayTo = (cell: number): number => steps.get(cell)! + 2 * effortOf(cell) + (groundOf(cell) === ':' ? -4 : 0);
  return [...steps.keys()].map((cell) => ({ cell, way: wayTo(cell) })).sort((a, b) => a.way - b.way);
});

/** A find that somebody keeps looks nearer by so many steps. */
const LURE = 10;
const isKept = (war: War, cell: number): boolean => findIn(war, cell)?.kind === Kind.Find;

/** The next cell for a town: near home and easy to walk. */
function choose(war: War, town: number, seed: string): number {
  let best = { cell: -1, value: Number.POSITIVE_INFINITY };
  for (const { cell, way } of WAYS[town - 1]!) {
    if (way - LURE >= best.value) break;
    const owner = war.cells.get(cell)?.town ?? 0;
    if (owner === town || isCity(cell) || war.claims.has(cell)) continue;
    if (!besides(cell).some((next) => war.cells.get(next)?.town === town)) continue;
    if (war.duels.has(cell)) continue; // its guardian has had a guest today
    const foe = owner ? (isKept(war, cell) ? -LURE : 3) : 0;
    const value = way + foe + 6 * chance('lamp', seed, cell);
    if (value < best.value) best = { cell, value };
  }
  return best.cell;
}

const MINUTES = 1440;
const [RISE, EVENING] = [7 * 60, 20 * 60];
interface Duelled {
  /** Whose copy it was, and who came. */
  readonly whose: Actor;
  readonly by: Actor;
  readonly isHeld: boolean;
}
/** What has happened since somebody last asked. */
interface News {
  /** Cells that have changed: all of them on a new day. */
  readonly lit: Set<number>;
  readonly duels: Duelled[];
}

/** Of the beasts that residents pass, so many have woken up. */
const WAKES = 0.5;
/** So often a copy that guards a find sends its guest home. */
const HOLDS = 0.5;

/** One of them lights a cell. What a player has found there is defended by his copy. */
function light(war: War, town: number, actor: Actor, cell: number): Duelled | null {
  const [lamp, find] = [war.cells.get(cell), findIn(war, cell)];
  const holder = lamp && find?.kind === Kind.Find ? actor.account.accounts.actorOf(lamp.by) : null;
  const isHeld = chance('holds', war.day, cell) < HOLDS;
  const duel = holder && !isResident(holder) ? { whose: holder, by: actor, isHeld } : null;
  if (duel) defend(war, cell, duel.whose, isHeld);
  if (duel && isHeld) return duel;
  const isFelled = find?.kind === Kind.Beast && chance('wakes', war.day, cell) < WAKES;
  if (isFelled) war.felled.add(cell);
  const isNew = isFelled || (find?.kind === Kind.Find && !lamp);
  score(war, actor.id, isNew ? find.score : (POINTS.get(groundOf(cell)) ?? 0));
  war.cells.set(cell, { town, by: actor.id });
  return duel;
}

/** Each town lights its cells between breakfast and midnight, and in the evening they go to the dragons. */
function play(war: War, fighters: Fighters, minute: number, { lit, duels }: News): void {
  const usual = Math.round(fighters.flat().reduce((sum, { share }) => sum + share, 0) / 2);
  const spent = Math.max(0, (minute - RISE) / (MINUTES - RISE));
  const due = [1, 2].map((town) => {
    const lead = Math.max(0, town === 2 ? war.lead : -war.lead);
    return (usual + lead + (2 * chance('day', war.day, town) - 1) * VARIES) * spent;
  });
  const isBehind = (town: number): boolean => !!fighters[town - 1]!.length && war.done[town - 1]! < due[town - 1]!;
  for (let town = 1; isBehind(1) || isBehind(2); town = 3 - town) {
    if (!isBehind(town)) continue;
    const seed = `${war.day} ${town} ${war.done[town - 1]}`;
    const cell = choose(war, town, seed);
    if (cell < 0) {
      war.done[town - 1] = Number.MAX_SAFE_INTEGER; // all is theirs
      continue;
    }
    const actor = oneOf(fighters[town - 1]!, chance('who', seed));
    const duel = light(war, town, actor, cell);
    if (duel) duels.push(duel);
    war.done[town - 1]! += effortOf(cell);
    lit.add(cell);
  }
  if (minute >= EVENING && !war.isEvening) {
    war.isEvening = true;
    visitDragons(war, fighters, lit);
  }
}

/** Who stands beside a dragon's city goes there; where both do, one is quicker. */
function visitDragons(war: War, fighters: Fighters, lit: Set<number>): void {
  for (const { id, grids, kill_award } of CITIES.slice(2)) {
    if (war.tamed.get(id) === war.day) continue;
    const isNear = (town: number): boolean =>
      !!fighters[town - 1]!.length &&
      grids.some((cell) => besides(cell).some((next) => !isCity(next) && war.cells.get(next)?.town === town));
    const near = [1, 2].filter(isNear);
    const town = near[Math.floor(chance('dragon', war.day, id) * near.length)];
    if (!town) continue;
    const slayer = oneOf(fighters[town - 1]!, chance('slayer', war.day, id));
    score(war, slayer.id, kill_award);
    war.slayers.set(id, shownName(slayer));
    for (const cell of grids) {
      war.cells.set(cell, { town, by: slayer.id });
      lit.add(cell);
    }
  }
}

// Midnight

const SHARES = { day: rowsOf(tables, 'CFG_SparkExpDailyAward'), week: rowsOf(tables, 'CFG_SparkExpWeekAward') };
const SATURDAY = 5;

/** Things of the same kind are one. */
function together(rewards: RewardList): RewardList {
  const kinds = new Map<string, RewardList[number]>();
  for (const one of rewards) {
    const key = `${one.type} ${one.id}`;
    kinds.set(key, { ...one, count: one.count + (kinds.get(key)?.count ?? 0) });
  }
  return [...kinds.values()];
}

function sum(war: War): Report {
  const cells = cellsOf(war);
  const isLast = weekdayOf(war.day) === SATURDAY;
  const sitesOf = (town: number): RewardList[] => [
    ...[...war.cells].flatMap(([cell, lamp]) => {
      const find = lamp.town === town ? findIn(war, cell) : null;
      return find?.kind === Kind.Find ? [find.awards] : [];
    }),
    ...CITIES.filter(({ grid }) => war.cells.get(grid)?.town === town).map(({ awards }) => awards),
  ];
  const sites = [sitesOf(1), sitesOf(2)] as const;
  const shareOf = (town: number, period: keyof typeof SHARES): RewardList => {
    const rate = 1000 + (10_000 * cells[town - 1]!) / (cells[0] + cells[1]);
    return SHARES[period].findLast((row) => row.rate <= rate)?.awards ?? [];
  };
  const awardsFor = (town: number): RewardList =>
    together([...shareOf(town, 'day'), ...(isLast ? shareOf(town, 'week') : []), ...sites[town - 1]!.flat()]);
  return {
    day: war.day,
    cells,
    sites: [sites[0].length, sites[1].length],
    best: ranking(war, isLast ? 'week' : 'day').slice(0, 3),
    awards: [awardsFor(1), awardsFor(2)],
  };
}

function deedsOf({ day, deeds }: War, id: number): Deeds {
  const known = deeds.get(id) ?? [];
  const last = known.at(-1);
  if (last?.day === day) return last;
  const today = { day, held: 0, lost: 0, places: [] };
  deeds.set(id, [...known, today]);
  return today;
}

/** Writes down what the day has brought. Each hero hears of it as soon as he is there. */
function endDay(accounts: Accounts, war: War): void {
  const isLast = weekdayOf(war.day) === SATURDAY;
  endErrands(accounts, war, isLast ? Number.POSITIVE_INFINITY : serverSeconds());
  for (const { whose, isHeld } of war.duels.values()) deedsOf(war, whose)[isHeld ? 'held' : 'lost']++;
  for (const period of isLast ? (['day', 'week'] as const) : (['day'] as const))
    for (const { id, rank } of ranking(war, period)) {
      const actor = accounts.actorOf(id);
      if (actor && warriors.of(actor)) deedsOf(war, id).places.push({ period, rank });
    }
  if (war.report) war.past = [...war.past, { day: war.report.day, awards: war.report.awards }];
  war.report = sum(war);
  if (isLast) {
    const [first, second] = war.report.cells;
    war.winner = first >= second ? 1 : 2;
    // The losers' neighbours help them more next time.
    const lead = war.lead + (war.winner === 1 ? LEAD_STEP : -LEAD_STEP);
    war.lead = Math.max(-LEAD_MOST, Math.min(LEAD_MOST, lead));
  }
  record(accounts);
}

const LETTERS = { day: 'warDay', week: 'warWeek' } as const;
/** The first gives its name to all of them. */
function inOne([first, ...others]: readonly [Parcel, ...Parcel[]]): Parcel {
  const text = [first.text, ...others.map((one) => `${one.title}<br/>${one.text}`)].join('<br/><br/>');
  return { ...first, text, items: [first, ...others].flatMap(({ items = [] }) => items) };
}
/** He hears of all days since he was last there, in one letter. What he hasn't fetched of the town's rewards lies in it, too: the next report has taken its place. */
export function catchUp(actor: Actor, war: War): void {
  const warrior = warriors.of(actor);
  if (!warrior) return;
  const left = war.past.filter((report) => isOwed(actor, report));
  const deeds = (war.deeds.get(actor.id) ?? []).filter(({ day }) => day >= (warrior.heard ?? 0));
  war.deeds.delete(actor.id);
  const news: Parcel[] = [];
  for (const { period, rank } of deeds.flatMap(({ places }) => places).reverse()) {
    const items = awardsOf(period, rank);
    if (items.length) news.push({ ...letterFor(LETTERS[period], rank), items });
  }
  if (left.length) {
    const items = together(left.flatMap(({ awards }) => awards[sideOf(actor) - 1]!));
    news.push({ ...letterFor('left', '星火远征'), items });
  }
  const held = deeds.reduce((sum, day) => sum + day.held, 0);
  const lost = deeds.reduce((sum, day) => sum + day.lost, 0);
  if (held + lost) news.push(letterFor('guardian', held + lost, held, lost));
  const [first, ...others] = news;
  if (!first) return;
  // He alone is saved: after a crash the war may tell him the same again.
  Object.assign(warrior, { heard: war.day, paid: left.at(-1)?.day ?? warrior.paid });
  write(actor, inOne([first, ...others]));
}

interface Ended {
  readonly cell: number;
  /** Whose errand it was. */
  readonly actor: Actor | null;
}
/** Whoever was too slow gives the cell free; what was done in time is paid all the same. */
function endErrands(accounts: Accounts, war: War, now: number): Ended[] {
  const over = [...war.claims].filter(([, { until }]) => until <= now);
  return over.map(([cell, { by }]) => {
    const actor = accounts.actorOf(by);
    const warrior = actor && warriors.of(actor);
    const errand = warrior?.errands.find((one) => one.cell === cell);
    if (errand && !isDone(errand)) warrior!.hasMissed = true;
    if (actor) endErrand(actor, war, cell);
    war.claims.delete(cell);
    return { cell, actor };
  });
}

interface Moment extends News {
  readonly war: War;
  readonly ended: readonly Ended[];
}
/** Brings the war to a moment. Null before there is any hero. */
export function bring(accounts: Accounts, now = Date.now()): Moment | null {
  const today = dayOf(now);
  const monday = today - weekdayOf(today);
  const war = warOf(accounts, () => begin(monday));
  if (!war) return null;
  const fighters = fightersOf(accounts);
  const news: News = { lit: new Set(), duels: [] };
  const { lit } = news;
  while (war.day < today) {
    if (!isRest(war.day)) {
      play(war, fighters, MINUTES, news);
      endDay(accounts, war);
    }
    // After a long sleep, the war that had begun is played to its end, and then only the one that runs.
    const next = weekdayOf(war.day) < SATURDAY ? war.day + 1 : Math.max(war.day + 1, monday);
    if (weekdayOf(next) === 0) Object.assign(war, begin(next, war));
    // On Sunday one reads how Saturday went.
    if (!isRest(next)) beginDay(war);
    Object.assign(war, { day: next, done: [0, 0], isEvening: false, duels: new Map() });
    for (let cell = 0; cell < COUNT; cell++) lit.add(cell);
  }
  if (!isRest(today)) play(war, fighters, minuteOf(now), news);
  const ended = endErrands(accounts, war, serverSeconds());
  for (const { cell } of ended) lit.add(cell);
  if (lit.size || news.duels.length) record(accounts);
  return { war, ...news, ended };
}
