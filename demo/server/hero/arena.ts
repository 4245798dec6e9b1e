import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident, roleOf, rule } from '../../residents/cast';
import { battles } from '../../tables/adventure/battles';
import { ARENA } from '../../tables/core/functions';
import { whenOpen } from '../../tables/core/openings';
import { rowsOf, rulesIn } from '../../tables/table';
import { letterFor } from '../../tables/town/letters';
import { readTown } from '../../tables/town/read';
import { TIMES } from '../../tables/town/rules';
import { type Accounts, type Actor, save } from '../accounts/Accounts';
import { heirloom } from '../accounts/heirlooms';
import { TOWNS, townOf } from '../accounts/homeServers';
import { register } from '../accounts/registers';
import { backAfter, dayOf, SINCE_MONDAY, serverSeconds, today } from '../clock';
import { pick } from '../luck';
import { propertyOf } from './body';
import { residentsOf } from './heroes';
import { write } from './mail';
import { meets } from './meets';
import { change } from './presence';
import { Ranks } from './Ranks';

// The ladder of the arena: who stands on it, whom he meets, and what his place brings.

export const RULES = rulesIn(battles, 'CFG_ArenaBase');
export const BOXES = rowsOf(battles, 'CFG_ArenaBattleCountAward');
const PRIZES = {
  arenaDay: rowsOf(battles, 'CFG_ArenaDailyRankAward'),
  arenaWeek: rowsOf(battles, 'CFG_ArenaWeekRankAward'),
};
/** Who stands behind it gets nothing. */
const LAST_PAID = Math.max(...Object.values(PRIZES).flatMap((rows) => rows.map(({ maxRank }) => maxRank)));
const MOVES = readTown('arena-scores').map(({ from, to, win, lose }) => ({
  ...{ from: Number(from), to: Number(to), win: Number(win), lose: Number(lose) },
}));

/** How a fight has ended for one of the two. */
export interface Report {
  readonly other: number;
  readonly isWon: boolean;
  /** What it has changed in his score. */
  readonly score: number;
  /** Of the other one, then. */
  readonly attack: number;
  readonly time: number;
}
interface Standing {
  /** Won and lost, on top of what he began with. */
  points: number;
  /** Percent of his own attack that the hardest of his rivals has. */
  edge: number;
  rivals: readonly number[];
  log: readonly Report[];
  /** Days of the calendar: when he came, when his copy was last attacked, and when he last bought a challenge. */
  readonly since: number;
  attackedOn: number;
  boughtOn: number;
  /** The first day and week whose prizes he hasn't got, and the last week in which he was there. */
  day: number;
  week: number;
  seen: number;
}
const MOST_REPORTS = 50;
const ladder = heirloom<Standing>('arena', (_, actor) => {
  ranks(actor.account.accounts).get(townOf(actor.server))!.delete(actor.id);
  return null;
});
export const standingOf = ladder.of;

const HOUR = 3600;
/** Days of the arena end at 22 o'clock, its weeks on Sunday at 23. */
const arenaDay = (seconds: number): number => dayOf(seconds + 2 * HOUR);
const weekOf = (seconds: number): number => Math.floor((dayOf(seconds + HOUR) + SINCE_MONDAY) / 7);
const lastDayOf = (week: number): number => 7 * (week + 1) - SINCE_MONDAY;

// Who stands where

/** A hero comes onto the ladder as soon as he may fight, or when he is asked to. */
export function join(actor: Actor, isAsked = false): void {
  if (ladder.of(actor) || !(isAsked || meets(actor, whenOpen(ARENA)))) return;
  payPlaces(actor.account);
  const now = serverSeconds();
  const [day, week] = [arenaDay(now), weekOf(now)];
  const days = { since: today(), attackedOn: 0, boughtOn: 0, day, week, seen: week };
  ladder.give(actor, { points: 0, edge: rule('edge')[0], rivals: [], log: [], ...days });
  rank(actor);
}

const NEWCOMER = 1000;
/** Residents begin where their strength puts them. */
function startOf(actor: Actor): number {
  const role = roleOf(actor.account.name);
  return role ? 800 + Math.round((propertyOf(actor, Prop.CREATURE_LEVEL) * role.form) / 10) : NEWCOMER;
}
export const scoreOf = (actor: Actor): number => Math.max(0, startOf(actor) + (ladder.of(actor)?.points ?? 0));
export const attackOf = (actor: Actor): number => propertyOf(actor, Prop.CREATURE_ATTACK);

/** Those of each town. */
const ranks = register((accounts) => {
  const of = (town: number) =>
    [...ladder.keepers(accounts)]
      .filter((one) => townOf(one.server) === town)
      .map((one) => [one.id, scoreOf(one)] as const);
  return new Map(TOWNS.map((town) => [town, new Ranks(of(town))]));
});
/** His score has changed. */
function rank(actor: Actor): void {
  if (ladder.of(actor)) ranks(actor.account.accounts).get(townOf(actor.server))!.set(actor.id, scoreOf(actor));
}

function ladderIn(accounts: Accounts, town: number): Ranks {
  for (const actor of residentsOf(accounts)) {
    join(actor);
    rank(actor); // they grow
  }
  return ranks(accounts).get(town)!;
}
/** Everybody of his town. */
export const ladderOf = ({ account, server }: Actor): Ranks => ladderIn(account.accounts, townOf(server));
/** From 1; 0 for somebody who isn't on it yet. */
export const rankOf = (actor: Actor): number => ladderOf(actor).placeOf(actor.id);

// Whom he meets

/** How far each of the three stays below the hardest, in percent of his own attack. */
const SOFTER = [25, 12, 0];
const CHOICE = 4;
/** So many of those before him and behind him are looked at. */
const NEAR = 100;

/** Three near his strength. Where nobody is weak enough, residents come who haven't dared to before. */
export function rivalsFor(who: Actor): readonly Actor[] {
  const { edge } = ladder.of(who)!;
  const { accounts } = who.account;
  const fighters = accounts.actorsOf(ladderOf(who).around(who.id, NEAR));
  const others = residentsOf(accounts).filter((one) => townOf(one.server) === townOf(who.server));
  const rivals: Actor[] = [];
  for (const softer of SOFTER) {
    const most = ((edge - softer) * attackOf(who)) / 100;
    const near = (list: readonly Actor[]): readonly Actor[] =>
      list
        .filter((one) => !rivals.includes(one) && attackOf(one) <= most)
        .sort((a, b) => attackOf(b) - attackOf(a))
        .slice(0, CHOICE);
    const [weakest] = fighters.filter((one) => !rivals.includes(one)).sort((a, b) => attackOf(a) - attackOf(b));
    const fitting = [near(fighters), near(others), weakest ? [weakest] : []].find(({ length }) => length);
    if (fitting) rivals.push(pick(fitting));
  }
  for (const one of rivals) join(one, true);
  return rivals;
}

/** The better he fights, the harder his rivals get. */
function adapt(standing: Standing | undefined, isWon: boolean): void {
  if (!standing) return;
  const [least, most] = rule('edge');
  const [up, down] = rule('edges');
  standing.edge = Math.min(most, Math.max(least, standing.edge + (isWon ? up : -down)));
}

/**
 * A fight has ended, and both have it in their logs. Whoever began it wins and loses by the difference in score; the copy of
 * the other one, who was away, moves only a little.
 */
export function settle(winner: Actor, loser: Actor, attacker = winner, time = serverSeconds()): void {
  const ahead = scoreOf(loser) - scoreOf(winner);
  const [, little] = rule('defence');
  const moveOf = (difference: number) => MOVES.find(({ from, to }) => difference >= from && difference <= to)!;
  const won = attacker === winner ? moveOf(ahead).win : little;
  const lost = Math.min(scoreOf(loser), attacker === loser ? moveOf(-ahead).lose : little);
  note(winner, { other: loser.id, isWon: true, score: won, attack: attackOf(loser), time });
  note(loser, { other: winner.id, isWon: false, score: -lost, attack: attackOf(winner), time });
  adapt(ladder.of(attacker), attacker === winner);
  save(winner, loser);
}
function note(actor: Actor, report: Report): void {
  const standing = ladder.of(actor);
  if (!standing) return; // his player has deleted him meanwhile
  standing.points += report.score;
  rank(actor);
  standing.log = [...standing.log, report].slice(-MOST_REPORTS);
}

// Challenges

/** What has come back since he last looked, and what begins anew with the day. */
export function refresh(actor: Actor): void {
  const now = serverSeconds();
  let count = actor.properties.get(Prop.arenaCount) ?? RULES.count;
  let next = propertyOf(actor, Prop.arenaCountRecover);
  for (; next && next <= now && count < RULES.count; next += TIMES.arena.challengeReturns) count++;
  const values = {
    [Prop.arenaCount]: count,
    [Prop.arenaCountRecover]: count < RULES.count ? next || backAfter(TIMES.arena.challengeReturns, now) : 0,
    [Prop.arenaBuyCount]: ladder.of(actor)?.boughtOn === today() ? propertyOf(actor, Prop.arenaBuyCount) : 0,
  };
  if (Object.entries(values).some(([property, value]) => actor.properties.get(Number(property)) !== value))
    change(actor, values);
}

/** A fight costs a challenge, and counts for the boxes of the week. */
export function useUp(actor: Actor): void {
  refresh(actor);
  change(actor, {
    [Prop.arenaCount]: Math.max(0, propertyOf(actor, Prop.arenaCount) - 1),
    [Prop.arenaWeekCount]: propertyOf(actor, Prop.arenaWeekCount) + 1,
  });
  refresh(actor);
}

// Prizes

interface Period {
  day: number;
  week: number;
}
/** The first day and week that aren't over. Until then all places are paid. */
const unpaid = register((accounts): Period => {
  const last: Period = { day: 0, week: 0 };
  for (const actor of ladder.keepers(accounts)) {
    const { day, week } = ladder.of(actor)!;
    Object.assign(last, { day: Math.max(last.day, day), week: Math.max(last.week, week) });
  }
  return last;
});
const periodNow = (now = serverSeconds()): Period => ({ day: arenaDay(now), week: weekOf(now) });

/**
 * Pays for the places of all days and weeks that have ended, also to those who are away. Nobody can have fought since: it
 * comes before every fight.
 */
export function payPlaces({ accounts }: Actor['account']): void {
  const [period, now] = [unpaid(accounts), periodNow()];
  if (period.day === now.day && period.week === now.week) return;
  const before = { ...period };
  Object.assign(period, now);
  for (const town of TOWNS)
    for (const [i, id] of ladderIn(accounts, town).best(LAST_PAID).entries()) {
      const actor = accounts.actorOf(id);
      if (!actor || isResident(actor)) continue;
      payFor(actor, before);
      payFor(actor, now, i + 1);
    }
}
/** He gets what all days and weeks before a moment have brought him. Whoever had no place there gets only what he had left. */
function payFor(actor: Actor, { day, week }: Period, place = 0): void {
  const standing = ladder.of(actor);
  if (!standing || (standing.day >= day && standing.week >= week)) return;
  // A week without him brings nothing, or his letters would pile up for ever.
  const wasThere = standing.seen === standing.week;
  for (const last = Math.min(day, lastDayOf(standing.week)); standing.day < last; ) {
    standing.day++;
    if (wasThere) send(actor, 'arenaDay', place);
  }
  if (standing.week < week) endWeek(actor, standing, { day, week, rank: wasThere ? place : 0 });
  save(actor);
}

function endWeek(actor: Actor, standing: Standing, { day, week, rank }: Record<'day' | 'week' | 'rank', number>): void {
  const reached = BOXES.filter(({ count }) => count <= propertyOf(actor, Prop.arenaWeekCount));
  const left = reached.slice(propertyOf(actor, Prop.arenaBoxAward)).flatMap(({ awards }) => awards);
  Object.assign(standing, { day, week });
  change(actor, { [Prop.arenaWeekCount]: 0, [Prop.arenaBoxAward]: 0 });
  if (left.length) write(actor, { ...letterFor('left', '竞技场'), items: left });
  send(actor, 'arenaWeek', rank);
}
function send(actor: Actor, when: keyof typeof PRIZES, rank: number): void {
  const prize = PRIZES[when].find(({ minRank, maxRank }) => rank >= minRank && rank <= maxRank);
  if (prize) write(actor, { ...letterFor(when, rank), items: prize.awards });
}

/** He is there this week. */
export function see(actor: Actor): void {
  payPlaces(actor.account);
  payFor(actor, periodNow());
  const standing = ladder.of(actor);
  if (standing) standing.seen = standing.week;
}
