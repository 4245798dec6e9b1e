/*
 * Takes what a hero does in the war of the two towns, hands it to the rules of the war, and sends
 * him the outcome. Handlers get the current war from `now`, and those that need one do nothing
 * without it. Two listeners are added as the module loads: one refreshes the window on a cell that
 * has changed, the other moves errands on when heroes do deeds. Handlers change the war first and
 * send news of cells, tasks and score afterwards, so that the news tells the new state.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { type Actor, shownName } from '../accounts/Accounts';
import { attackOf } from '../hero/arena';
import { watchers } from '../hero/deeds';
import { gain } from '../hero/goods';
import { looksOf, summaryOf } from '../hero/heroes';
import { tell } from '../hero/presence';
import { tip } from '../hero/tip';
import {
  advance,
  endErrand,
  explore,
  findIn,
  giveBack,
  isDone,
  isOwed,
  Kind,
  rankIn,
  ranking,
  record,
  sideOf,
  type War,
  warriors,
} from '../hero/war';
import { catchUp, guardianOf } from '../town/lamps';
import { leaveDen } from '../world/Den';
import { part } from '../world/Duel';
import { system } from './system';
import { challenge, giveUp, visitDragon, wake, woundsOf } from './warFights';
import { cellWatchers, FETCHED, nameOf, now, tasksOf, tellAll, tellCells, tellMissed, tellScore } from './warNews';

/** The cell that each hero has last looked at. */
const lookedAt = new WeakMap<Actor, number>();
/**
 * Shows nothing for a cell that isn't lit or holds no find, and then the cell he looked at before
 * stays remembered.
 */
function showFind(actor: Actor, war: War, grid: number): void {
  const lamp = war.cells.get(grid);
  const find = lamp && findIn(war, grid);
  if (!find) return;
  lookedAt.set(actor, grid);
  const isBeast = find.kind === Kind.Beast;
  // A beast has no holder. For other finds there may be none either, and then the holder's fields
  // are left out altogether.
  const holder = isBeast ? null : guardianOf(war, grid, actor);
  tell(actor, gameProto.s_spark_exp_grid_detail_info_10, {
    ...{ grid, type: find.kind, serverName: nameOf(lamp.town) },
    ...(holder && { aid: holder.id, name: shownName(holder), attack: attackOf(holder), appear: looksOf(holder) }),
    ...{ buildId: isBeast ? 0 : find.idx, bossId: find.monster, bossHpRate: isBeast ? woundsOf(war, grid) : 0 },
  });
}
// His window may still be open, and names whoever was there before.
cellWatchers.push((actor, war, isChanged) => {
  const grid = lookedAt.get(actor);
  // Compared with undefined, since a plain truth test would pass over a cell numbered 0.
  if (grid !== undefined && isChanged(grid)) showFind(actor, war, grid);
});

const DAILY = 1;

// `advance` gives the errands that this deed moved on. Only the tasks of those cells are sent
// again, and nothing at all if there were none.
watchers.push((actor, event, about, times) => {
  const changed = advance(actor, event, about, times).map(({ cell }) => cell);
  if (!changed.length) return;
  for (const task of tasksOf(actor))
    if (changed.includes(task.grid!)) tell(actor, gameProto.s_spark_expedition_task_5, { task });
});

/** The war of the two towns, who compare how much they have lit. */
export const spark104 = system(
  104,
  FuncId.Spark,
  {
    c_spark_expedition_1({ actor }) {
      const war = now(actor.account.accounts);
      if (war) tellAll(actor, war);
    },

    c_spark_expedition_rank_2({ actor }, { type }) {
      const { accounts } = actor.account;
      const war = now(accounts);
      if (!war) return;
      const period = type === DAILY ? 'day' : 'week';
      // Heroes whose actor isn't found are left out, but the others keep their rank: if the second
      // of three is gone, the list shows 1 and 3.
      const ranks = ranking(war, period).flatMap(({ id, rank, score }) => {
        const one = accounts.actorOf(id);
        return one ? { rank, score, info: summaryOf(one), appear: looksOf(one) } : [];
      });
      // Sent apart from the list; without a score for the period his own is 0.
      const mine = { myRank: rankIn(war, period, actor.id), myScore: war.scores.get(actor.id)?.[period] ?? 0 };
      tell(actor, gameProto.s_spark_expedition_rank_7, { type, ...mine, ranks });
    },

    c_spark_expedition_act_3(player, { grid }) {
      const { actor } = player;
      const { accounts } = actor.account;
      const war = now(accounts);
      if (!war) return;
      // Must be read before `explore`, which may light the cell; afterwards there would be no
      // telling whether he was the first.
      const isLit = war.cells.has(grid);
      const outcome = explore(actor, war, grid);
      if ('refusal' in outcome) return tip(player, outcome.refusal);
      tellCells(accounts, war, [grid]);
      const task = tasksOf(actor).find((one) => one.grid === grid);
      if (task) tell(actor, gameProto.s_spark_expedition_task_5, { task });
      tellScore(actor, war);
      if (isLit) return;
      // Nobody knew what waits there.
      const { kind: type = Kind.Errand, idx = 0, monster: bossId = 0 } = outcome.find ?? {};
      // Each kind sends its number under another name: `buildId` for a find, `bossIdx` along with
      // the monster for a beast, nothing for an errand. A cell where nothing was found counts as
      // an errand.
      const what = { [Kind.Find]: { buildId: idx }, [Kind.Beast]: { bossIdx: idx, bossId }, [Kind.Errand]: {} }[type];
      tell(actor, gameProto.s_spark_exp_show_win_9, { grid, type, ...what, firstBuild: 1 });
    },

    c_spark_exp_task_award_7({ actor }, { grid }) {
      const { accounts } = actor.account;
      const war = now(accounts);
      const errand = warriors.of(actor)?.errands.find(({ cell }) => cell === grid);
      // The errand must be his own and done; once ended, it isn't found by a second request.
      if (!war || !errand || !isDone(errand)) return;
      endErrand(actor, war, grid);
      tell(actor, gameProto.s_spark_exp_delete_task_8, { grid });
      tellCells(accounts, war, [grid]);
      tellScore(actor, war);
    },

    c_spark_exp_award_8({ actor }) {
      const war = now(actor.account.accounts);
      // Right after midnight he may ask before he has heard of the day before.
      if (war) catchUp(actor, war);
      // Read after `catchUp`, so that a report which only arises there is seen.
      const report = war?.report;
      if (!report || !isOwed(actor, report)) return;
      // The day of the report is noted as paid, the mark that goes with `isOwed` above, before
      // anything is handed out.
      warriors.of(actor)!.paid = report.day;
      // Sides count from 1, the list of awards from 0: side 2 gets the entry at 1.
      const awards = report.awards[sideOf(actor) - 1]!;
      gain(actor, awards);
      record(actor.account.accounts, actor);
      tell(actor, gameProto.s_spark_exp_clac_state_19, { state: FETCHED });
      tell(actor, gameProto.s_common_show_awards_7, { awards });
    },

    c_spark_exp_grid_info_9({ actor }, { grid }) {
      const war = now(actor.account.accounts);
      if (war) showFind(actor, war, grid);
    },

    c_spark_expedition_pvp_4: (player, { grid }) => challenge(player, grid),
    c_spark_exp_pvp_give_up_10: giveUp,
    c_spark_exp_pvp_leave_11: part,
    c_spark_expedition_fuben_5: (player, { grid }) => wake(player, grid),
    c_spark_expedition_scene_6: (player, { id }) => visitDragon(player, id),
    c_spark_exp_boss_leave_12: leaveDen,
  },
  {
    routine: ['c_spark_expedition_1'],
    enter({ actor, server }) {
      const war = now(actor.account.accounts);
      // Told even when no war is on, unlike the two steps below.
      tellMissed(actor);
      if (war) catchUp(actor, war);
      if (war && !server.world.isMissing(actor)) giveBack(actor, war);
    },
    // Called only for its effect. `void` drops the war that it gives, here and in the habit, which
    // runs for the whole server instead of one hero.
    hour: ({ actor }) => void now(actor.account.accounts),
    habit: ({ server }) => void now(server.accounts),
  },
);
