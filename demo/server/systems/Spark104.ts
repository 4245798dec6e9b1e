import { type Fields, gameProto } from '#proto';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { HOME_SERVERS } from '../door/homeServers';
import { attackOf } from '../hero/arena';
import { gain } from '../hero/goods';
import { looksOf, summaryOf } from '../hero/heroes';
import { playerOf, tell } from '../hero/presence';
import { tip } from '../hero/tip';
import {
  advance,
  CITIES,
  cellsOf,
  endErrand,
  errandRow,
  explore,
  findOn,
  gameOf,
  isDone,
  isOwed,
  Kind,
  ranking,
  record,
  sideOf,
  usedBy,
  type War,
  warriorOf,
  warriors,
} from '../hero/war';
import { bring } from '../town/lamps';
import { watchers } from './deeds';
import { system } from './system';

const TOWNS = Object.values(HOME_SERVERS)
  .flat()
  .slice(0, 2)
  .map(({ name }) => name) as [string, string];
const nameOf = (town: number): string => TOWNS[town - 1] ?? '';
const DAILY = 1;
const MOST_LISTED = 50;
/** So many cells are told one by one. */
const FEW = 20;
const [DUE, FETCHED] = [1, 2];
/** Hit points of somebody whom nobody has hurt, in ten-thousandths. */
const WHOLE = 10_000;

// What a player's map shows

function cellIn(war: War, accounts: Accounts, cell: number): Fields<gameProto.spark_exp_grid> {
  const [lamp, claim] = [war.cells.get(cell), war.claims.get(cell)];
  const busy = claim && accounts.actorOf(claim.by);
  const find = lamp ? findOn(cell) : null;
  return {
    grid: cell,
    owner: lamp?.town ?? 0,
    flag: busy ? sideOf(busy) : 0,
    type: find?.kind ?? (busy ? Kind.Errand : Kind.Plain),
    id: find ? find.monster || find.idx : 0,
  };
}
const tasksOf = (actor: Actor): Fields<gameProto.spark_exp_task>[] =>
  (warriors.of(actor)?.errands ?? []).map((errand) => {
    const { cell, idx, progress, until } = errand;
    return {
      ...{ grid: cell, id: idx, state: isDone(errand) ? DUE : 0, progress },
      ...{ needMax: errandRow(idx).count, time: until },
    };
  });

const playing = (accounts: Accounts): readonly Actor[] => [...warriors.keepers(accounts)].filter(playerOf);

function tellTowns(actor: Actor, war: War): void {
  const [grids, eneryGrids] = cellsOf(war);
  const [serverName, eneryServerName] = TOWNS;
  tell(actor, gameProto.s_spark_expedition_1, { serverName, grids, eneryServerName, eneryGrids });
}
function tellScore(actor: Actor, war: War): void {
  const score = war.scores.get(actor.id)?.week ?? 0;
  tell(actor, gameProto.s_spark_expedition_cnt_sco_3, { score, count: usedBy(actor, war) });
}
function tellReport(actor: Actor, { report }: War): void {
  if (!report) return tell(actor, gameProto.s_spark_exp_clac_11);
  const { accounts } = actor.account;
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
function tellAll(actor: Actor, war: War): void {
  const { accounts } = actor.account;
  const isOpen = !!warriorOf(actor);
  const gameId = isOpen ? gameOf(war) : 0;
  tell(actor, gameProto.s_spark_exp_actor_data_12, {
    ...{ gameId, camp: sideOf(actor), score: war.scores.get(actor.id)?.week ?? 0, count: usedBy(actor, war) },
    ...{ winServer: nameOf(war.winner), serverName1: TOWNS[0], serverName2: TOWNS[1] },
  });
  if (!isOpen) return;
  tellTowns(actor, war);
  const cells = gameId ? [...new Set([...war.cells.keys(), ...war.claims.keys()])] : [];
  tell(actor, gameProto.s_spark_expedition_init_2, {
    grids: cells.map((cell) => cellIn(war, accounts, cell)),
    tasks: tasksOf(actor),
    bosses: CITIES.slice(2).map(({ id, grid }) => {
      const serverName = nameOf(war.cells.get(grid)?.town ?? 0);
      return { id, killerName: war.slayers.get(id) ?? '', serverName, flag: 0 };
    }),
  });
  tellReport(actor, war);
}

/** Everybody who plays sees what has changed. */
function tellCells(accounts: Accounts, war: War, cells: readonly number[]): void {
  if (!cells.length) return;
  for (const actor of playing(accounts)) {
    if (cells.length > FEW) {
      tellAll(actor, war);
      continue;
    }
    for (const cell of cells) tell(actor, gameProto.s_spark_expedition_grid_4, { grid: cellIn(war, accounts, cell) });
    tellTowns(actor, war);
  }
}

/** The war as it stands now. What the clock has changed is told first. */
function now(accounts: Accounts): War | null {
  const moment = bring(accounts);
  if (!moment) return null;
  const { war, lit, ended } = moment;
  for (const { cell, actor } of ended) {
    if (!actor) continue;
    tell(actor, gameProto.s_spark_exp_delete_task_8, { grid: cell });
    tellScore(actor, war);
  }
  tellCells(accounts, war, [...lit]);
  return war;
}

watchers.push((actor, event, about, times) => {
  const changed = advance(actor, event, about, times).map(({ cell }) => cell);
  if (!changed.length) return;
  for (const task of tasksOf(actor))
    if (changed.includes(task.grid!)) tell(actor, gameProto.s_spark_expedition_task_5, { task });
});

/** The war of the two towns, who compare how much they have lit. */
export const spark104 = system(
  104,
  {
    c_spark_expedition_1({ actor }) {
      const war = now(actor.account.accounts);
      if (war) tellAll(actor, war);
    },

    c_spark_expedition_rank_2({ actor }, { type }) {
      const { accounts } = actor.account;
      const war = now(accounts);
      if (!war) return;
      const places = ranking(war, type === DAILY ? 'day' : 'week');
      const own = places.find(({ id }) => id === actor.id);
      const ranks = places.slice(0, MOST_LISTED).flatMap(({ id, rank, score }) => {
        const one = accounts.actorOf(id);
        return one ? { rank, score, info: summaryOf(one), appear: looksOf(one) } : [];
      });
      const mine = { myRank: own?.rank ?? 0, myScore: own?.score ?? 0 };
      tell(actor, gameProto.s_spark_expedition_rank_7, { type, ...mine, ranks });
    },

    c_spark_expedition_act_3(player, { grid }) {
      const { actor } = player;
      const { accounts } = actor.account;
      const war = now(accounts);
      if (!war) return;
      const outcome = explore(actor, war, grid);
      if ('refusal' in outcome) return tip(player, outcome.refusal);
      tellCells(accounts, war, [grid]);
      const task = tasksOf(actor).find((one) => one.grid === grid);
      if (task) tell(actor, gameProto.s_spark_expedition_task_5, { task });
      tellScore(actor, war);
      const { find } = outcome;
      if (!find) return;
      const isBeast = find.kind === Kind.Beast;
      tell(actor, gameProto.s_spark_exp_show_win_9, {
        ...{ grid, type: find.kind, buildId: isBeast ? 0 : find.idx },
        ...{ bossIdx: isBeast ? find.idx : 0, bossId: find.monster, firstBuild: 1 },
      });
    },

    c_spark_exp_task_award_7({ actor }, { grid }) {
      const { accounts } = actor.account;
      const war = now(accounts);
      const errand = warriors.of(actor)?.errands.find(({ cell }) => cell === grid);
      if (!war || !errand || !isDone(errand)) return;
      endErrand(actor, war, grid);
      tell(actor, gameProto.s_spark_exp_delete_task_8, { grid });
      tellCells(accounts, war, [grid]);
      tellScore(actor, war);
    },

    c_spark_exp_award_8({ actor }) {
      const report = now(actor.account.accounts)?.report;
      if (!report || !isOwed(actor, report)) return;
      warriors.of(actor)!.paid = report.day;
      const awards = report.awards[sideOf(actor) - 1]!;
      gain(actor, awards);
      record(actor.account.accounts, actor);
      tell(actor, gameProto.s_spark_exp_clac_state_19, { state: FETCHED });
      tell(actor, gameProto.s_common_show_awards_7, { awards });
    },

    c_spark_exp_grid_info_9({ actor }, { grid }) {
      const { accounts } = actor.account;
      const war = now(accounts);
      const lamp = war?.cells.get(grid);
      const find = lamp && findOn(grid);
      if (!find) return;
      const isBeast = find.kind === Kind.Beast;
      const holder = isBeast ? null : accounts.actorOf(lamp.by);
      tell(actor, gameProto.s_spark_exp_grid_detail_info_10, {
        ...{ grid, type: find.kind, serverName: nameOf(lamp.town) },
        ...(holder && { aid: holder.id, name: shownName(holder), attack: attackOf(holder), appear: looksOf(holder) }),
        ...{ buildId: isBeast ? 0 : find.idx, bossId: find.monster, bossHpRate: isBeast ? WHOLE : 0 },
      });
    },
  },
  {
    hour: ({ actor }) => void now(actor.account.accounts),
    habit: ({ server }) => void now(server.accounts),
  },
);
