/*
 * Turns the state of the war into messages for its players: cells, towns, dragons, errands, scores
 * and the last report. `now` is where the clock comes in: it takes the current moment from
 * `bring`, tells ended errands and duels, and then hands the lit cells to `tellCells`. A few
 * changed cells go out one by one, while many make each warrior hear everything again through
 * `tellAll`. `cellWatchers` is a shared list of listeners, called for a hero after the messages
 * about the same change.
 */
import { type Fields, gameProto } from '#proto';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { HOME_SERVERS } from '../accounts/homeServers';
import { summaryOf } from '../hero/heroes';
import { playerOf, playersOf, serve, tell } from '../hero/presence';
import { tellEnd, tipTo } from '../hero/tip';
import {
  cellsOf,
  DRAGONS,
  errandRow,
  findIn,
  gameOf,
  isDone,
  isOwed,
  Kind,
  sideOf,
  usedBy,
  type War,
  warriorOf,
  warriors,
} from '../hero/war';
import { bring, catchUp } from '../town/lamps';

// What players see of the war.

const TOWNS = Object.values(HOME_SERVERS)
  .flat()
  .slice(0, 2)
  .map(({ name }) => name) as [string, string];
/**
 * Towns count from 1 while the list starts at 0, so town 2 is `TOWNS[1]`. Town 0, which `dragonOf`
 * passes for a cell without an owner, looks up index -1 and gives an empty name.
 */
export const nameOf = (town: number): string => TOWNS[town - 1] ?? '';
/** So many cells are told one by one. */
const FEW = 20;
/**
 * Shared by the tasks and the report. Both send 0 when neither state applies.
 */
export const [DUE, FETCHED] = [1, 2];

/**
 * Something found in a cell decides its type, even while somebody is busy there. Without a find, a
 * claim makes it an errand, and otherwise it is plain. So a claimed cell without a lamp goes out
 * with owner 0, the claimer's side as its flag, type `Kind.Errand` and id 0.
 */
function cellIn(war: War, accounts: Accounts, cell: number): Fields<gameProto.spark_exp_grid> {
  const [lamp, claim] = [war.cells.get(cell), war.claims.get(cell)];
  // A claim whose actor can't be looked up counts as no claim: the flag stays 0 and the type isn't
  // an errand.
  const busy = claim && accounts.actorOf(claim.by);
  const find = lamp ? findIn(war, cell) : null;
  return {
    grid: cell,
    owner: lamp?.town ?? 0,
    flag: busy ? sideOf(busy) : 0,
    type: find?.kind ?? (busy ? Kind.Errand : Kind.Plain),
    id: find ? find.monster || find.idx : 0,
  };
}
export const tasksOf = (actor: Actor): Fields<gameProto.spark_exp_task>[] =>
  (warriors.of(actor)?.errands ?? []).map((errand) => {
    const { cell, idx, progress, until } = errand;
    return {
      ...{ grid: cell, id: idx, state: isDone(errand) ? DUE : 0, progress },
      ...{ needMax: errandRow(idx).count, time: until },
    };
  });

type City = (typeof DRAGONS)[number];

const playing = (accounts: Accounts): readonly Actor[] =>
  playersOf(accounts).flatMap(({ actor }) => (warriors.of(actor) ? actor : []));

function dragonOf(war: War, { id, grid }: City): Fields<gameProto.spark_exp_scene_boss> {
  return { id, killerName: war.slayers.get(id) ?? '', serverName: nameOf(war.cells.get(grid)?.town ?? 0), flag: 0 };
}

function tellTowns(actor: Actor, war: War): void {
  const [grids, eneryGrids] = cellsOf(war);
  const [serverName, eneryServerName] = TOWNS;
  tell(actor, gameProto.s_spark_expedition_1, { serverName, grids, eneryServerName, eneryGrids });
}
export function tellScore(actor: Actor, war: War): void {
  const score = war.scores.get(actor.id)?.week ?? 0;
  tell(actor, gameProto.s_spark_expedition_cnt_sco_3, { score, count: usedBy(actor, war) });
}
/**
 * Once there is a report, this needs an actor with a warrior and a side of 1 or 2, because `paid`
 * and the awards are read without a check: side 2 takes `awards[1]`. `tellAll` gets here only when
 * `isOpen` holds.
 */
function tellReport(actor: Actor, { report }: War): void {
  if (!report) return tell(actor, gameProto.s_spark_exp_clac_11);
  const { accounts } = actor.account;
  // Whoever can't be looked up any more drops out, so the list may be shorter than `report.best`.
  const list = report.best.flatMap(({ id, score }) => {
    const one = accounts.actorOf(id);
    return one ? { score, info: summaryOf(one) } : [];
  });
  tell(actor, gameProto.s_spark_exp_clac_11, {
    ...{ serverName: TOWNS[0], grids: report.cells[0], builds: report.sites[0] },
    ...{ secServerName: TOWNS[1], secGrids: report.cells[1], secbuilds: report.sites[1] },
    ...{ list, awards: report.awards[sideOf(actor) - 1]! },
    state: isOwed(actor, report) ? DUE : warriors.of(actor)!.paid === report.day ? FETCHED : 0,
  });
}

/** The side comes before the cells, which are filed by it. */
export function tellAll(actor: Actor, war: War): void {
  const { accounts } = actor.account;
  const isOpen = !!warriorOf(actor);
  const gameId = isOpen ? gameOf(war) : 0;
  tell(actor, gameProto.s_spark_exp_actor_data_12, {
    ...{ gameId, camp: sideOf(actor), score: war.scores.get(actor.id)?.week ?? 0, count: usedBy(actor, war) },
    ...{ winServer: nameOf(war.winner), serverName1: TOWNS[0], serverName2: TOWNS[1] },
  });
  // Somebody for whom the war isn't open hears only the message above, with game 0.
  if (!isOpen) return;
  tellTowns(actor, war);
  // A cell can be lit and claimed at once, and the set sends it a single time. Without a running
  // game the cells are left out, but tasks and dragons still go out.
  const cells = gameId ? [...new Set([...war.cells.keys(), ...war.claims.keys()])] : [];
  tell(actor, gameProto.s_spark_expedition_init_2, {
    grids: cells.map((cell) => cellIn(war, accounts, cell)),
    tasks: tasksOf(actor),
    bosses: DRAGONS.map((city) => dragonOf(war, city)),
  });
  tellReport(actor, war);
}

/** Hear what has changed for a hero, after he has been told. */
export const cellWatchers: ((actor: Actor, war: War, isChanged: (cell: number) => boolean) => void)[] = [];

/** Everybody who plays sees what has changed. */
export function tellCells(accounts: Accounts, war: War, cells: readonly number[]): void {
  if (!cells.length) return;
  // Twenty cells still go one by one, 21 bring the full picture instead. The return also keeps
  // watchers from being called twice, as `tellDay` calls them itself.
  if (cells.length > FEW) return void serve(playersOf(accounts), ({ actor }) => tellDay(actor, war));
  // A dragon is told again when one of its `grids` has changed, not just the single `grid` whose
  // owner it shows.
  const cities = DRAGONS.filter(({ grids }) => grids.some((cell) => cells.includes(cell)));
  for (const actor of playing(accounts)) {
    for (const cell of cells) tell(actor, gameProto.s_spark_expedition_grid_4, { grid: cellIn(war, accounts, cell) });
    for (const city of cities) tell(actor, gameProto.s_spark_expedition_boss_6, { boss: dragonOf(war, city) });
    tellTowns(actor, war);
    for (const watch of cellWatchers) watch(actor, war, (cell) => cells.includes(cell));
  }
}
/** It may have been midnight. */
function tellDay(actor: Actor, war: War): void {
  if (!warriors.of(actor)) return;
  tellMissed(actor);
  catchUp(actor, war);
  tellAll(actor, war);
  for (const watch of cellWatchers) watch(actor, war, () => true);
}

/** Somebody has challenged the copy that guards what he has found. */
export function tellDuel(whose: Actor, by: Actor, isHeld: boolean): void {
  const name = shownName(by);
  tipTo(whose, isHeld ? `你的分身挡住了${name}` : `${name}赢了你的分身，接手了那里`);
}

/** Also whoever was away when his time was up. */
export function tellMissed(actor: Actor): void {
  const [player, warrior] = [playerOf(actor), warriors.of(actor)];
  // Somebody who is away keeps the flag, so that a later call can still tell him. It is a flag and
  // not a count: several misses before he is told make one message.
  if (!player || !warrior?.hasMissed) return;
  warrior.hasMissed = false;
  tellEnd(player, '紧急任务没能按时完成，那一格空出来了');
}

/** The war as it stands now. What the clock has changed is told first. */
export function now(accounts: Accounts): War | null {
  const moment = bring(accounts);
  if (!moment) return null;
  const { war, lit, ended, duels } = moment;
  for (const { cell, actor } of ended) {
    if (!actor) continue;
    tellMissed(actor);
    tell(actor, gameProto.s_spark_exp_delete_task_8, { grid: cell });
    tellScore(actor, war);
  }
  for (const { whose, by, isHeld } of duels) tellDuel(whose, by, isHeld);
  tellCells(accounts, war, [...lit]);
  return war;
}
