/*
 * Handlers for the campaign messages of the server, all working on the single CampaignMgr. Those
 * that carry state write it there first and emit a game event afterwards, so whoever listens finds
 * the manager up to date; map events name just a cell. The first map message rebuilds cells, tasks
 * and bosses together, and later ones change a single cell, task or boss on top of that. Messages
 * on how a fight or a search ended store nothing: they open a window with the message itself as
 * its data, in the shape declared here for each page.
 */
import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SparkExpeditionBase } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpDayRankAwardEx, CFG_SparkExpWeekRankAwardEx } from '../../../../config/newCfg/world/campaign';
import { ViewId } from '../../../../config/ViewConst';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Int64Utils } from '../../../utils/Int64Utils';
import { CampType } from './CampaignGridVo';
import { CampaignMgr } from './CampaignMgr';
import { CampaignBuildBossVo, CampaignRankVo, CampaignServerInfoVo } from './records';

const campaign = CampaignMgr.instance;
/**
 * Stands in for a cell number in map events. Real cells count from 0, so it can't be mistaken for
 * one.
 */
const EVERY_CELL = -1;
const DAILY = 1;

const tell = (event: `CAMPAIGN_${'INFO' | 'BOSS_CHANGE' | 'RANK_CHANGE' | 'TOP_INFO_CHANGE' | 'SETTLEMENT_CHANGE'}`) =>
  App.EventManager.emitEvent(GameEvent[event]);
const tellCell = (event: 'CAMPAIGN_GRID_CHANGE' | 'CAMPAIGN_TASK_CHANGE', cell: number) =>
  App.EventManager.emitEvent(GameEvent[event], [cell]);

function showServer(camp: CampType, serverName: string, gridCount: number): void {
  // The record of a side is reused, so whoever holds it sees the new name and count.
  const info = campaign.getServerInfo(camp) ?? new CampaignServerInfoVo(camp);
  campaign.addServerInfo(Object.assign(info, { serverName, gridCount }));
}

/** `used`: energy of today. `isNew`: the player has just earned the score, and may be told so. */
function showScore(score: number, used: number, isNew: boolean): void {
  campaign.myScore = score;
  // With a maximum of 100 and 30 used, 70 are left; with 120 used it is -20. Without a base row
  // the maximum counts as 0.
  campaign.myPower = (CFG_SparkExpeditionBase.getOrign()?.max_energy ?? 0) - used;
  campaign.showSparkScore = isNew;
  const hero = App.acModel;
  if (hero) {
    // A negative rest reaches the hero only with the full player data. After a freshly earned
    // score the property keeps its former value instead.
    if (campaign.myPower >= 0 || !isNew) hero.setPropValue(Prop.Spark_Energy, campaign.myPower);
    hero.updateProperties(new Map([[Prop.SparkExpScore, score]]));
    const event = dynEvent(GameEvent.ACMODEL_PROP, Prop.Spark_Energy);
    App.EventManager.emitEvent(event, hero.handler, `${campaign.myPower}`, 0);
  }
  tell('CAMPAIGN_INFO');
}

interface Boss {
  readonly id: number;
  readonly killerName: string;
  readonly serverName: string;
  readonly flag: number;
}
function showBoss({ id, killerName, serverName, flag }: Boss): void {
  // One record is shared by all cells of the city, and is found again through any of them. An id
  // without a building row has no cells, so its record is kept nowhere.
  const boss = campaign.getBuildBossData(id) ?? new CampaignBuildBossVo(id);
  campaign.addBuildBossData(Object.assign(boss, { killerName, serverName, flag }));
}

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /**
     * A tuple, because the message is handed over inside an array.
     */
    [ViewId.CAMPAIGN_RANDOM_EVENT_VIEW]: readonly [found: gameProto.s_spark_exp_show_win_9];
    /** What it tells of follows from the page. */
    [ViewId.CAMPAIGN_RESULT_WIN]: { readonly isWin: true } & (
      | { readonly viewIndex: ResultPage.Errand; readonly taskId: number }
      | {
          readonly viewIndex: ResultPage.Find | ResultPage.Beast;
          readonly s_spark_exp_show_win_9: gameProto.s_spark_exp_show_win_9;
        }
      | {
          readonly viewIndex: ResultPage.BeastFelled;
          readonly s_spark_exp_fuben_boss_kill_16: gameProto.s_spark_exp_fuben_boss_kill_16;
        }
      | {
          readonly viewIndex: ResultPage.DragonFelled;
          readonly s_spark_exp_scene_boss_kill_18: gameProto.s_spark_exp_scene_boss_kill_18;
        }
      | MaterialResult
    );
    [ViewId.CAMPAIGN_RESULT_FAIL]: {
      readonly isWin: false;
      readonly viewIndex: ResultPage.Lost;
      readonly s_spark_exp_pvp_fail_notice_14: gameProto.s_spark_exp_pvp_fail_notice_14;
    };
  }
}
/** How something has ended: the pages of the window that tells it. */
export enum ResultPage {
  /**
   * Counting starts at 0, so Materials comes out as 5, the same number as Lost. Only `isWin` or
   * the window tells these two apart, and a page inserted before Materials would shift the numbers
   * after it.
   */
  Errand,
  Find,
  Beast,
  BeastFelled,
  DragonFelled,
  /** Of a side dungeon of the abyss. */
  Materials,
  /** The first page of a window of its own. */
  Lost = 5,
}
export interface MaterialResult {
  readonly viewIndex: ResultPage.Materials;
  /** Waves. */
  readonly passCount: number;
  readonly isMaterialFuben: true;
}

/** What the server tells of the war. */
export const receiveCampaign = (): Receivers<104> => ({
  s_spark_exp_actor_data_12({ gameId, score, count, camp, winServer, serverName1, serverName2 }) {
    const names = { winServerName: winServer, nextServerName1: serverName1, nextServerName2: serverName2 };
    // Must come before showScore, which ends by emitting CAMPAIGN_INFO: listeners read the game,
    // the side and the names at that moment.
    Object.assign(campaign, { gameId, camp, ...names });
    showScore(score, count, false);
  },
  s_spark_expedition_cnt_sco_3: ({ score, count }) => showScore(score, count, true),

  /** The first town is the red one for everybody. */
  s_spark_expedition_1({ serverName, grids, eneryServerName, eneryGrids }) {
    showServer(CampType.RED, serverName, grids);
    showServer(CampType.BLUE, eneryServerName, eneryGrids);
    tell('CAMPAIGN_TOP_INFO_CHANGE');
  },

  // The map

  s_spark_expedition_init_2({ grids, tasks, bosses }) {
    // Has to run before the bosses are shown, since their records are attached only to cells that
    // exist. It also empties the lists of held cells, so no former owner survives.
    campaign.initGridData();
    campaign.clearTaskData();
    for (const data of grids) campaign.setGridData(data);
    for (const taskData of tasks) campaign.addTaskData({ index: taskData.grid, taskData });
    for (const boss of bosses) showBoss(boss);
    // Once, after all cells are in: whether a cell can be searched depends on its own flag and on
    // the owners beside it.
    campaign.updateActiveGrids();
    // Sent even for an empty list, because the former tasks have just been dropped.
    tellCell('CAMPAIGN_TASK_CHANGE', EVERY_CELL);
    if (bosses.length) tell('CAMPAIGN_BOSS_CHANGE');
    if (grids.length) tellCell('CAMPAIGN_GRID_CHANGE', EVERY_CELL);
  },
  s_spark_expedition_grid_4({ grid }) {
    if (!grid) return;
    campaign.setGridData(grid);
    // The whole map is worked out again, since a cell that changes hands can open or close its
    // neighbours, while another cell may still keep them open.
    campaign.updateActiveGrids();
    tellCell('CAMPAIGN_GRID_CHANGE', grid.grid);
  },
  s_spark_expedition_task_5({ task }) {
    if (!task) return;
    campaign.addTaskData({ index: task.grid, taskData: task });
    tellCell('CAMPAIGN_TASK_CHANGE', task.grid);
  },
  s_spark_exp_delete_task_8({ grid }) {
    campaign.removeTaskData(grid);
    tellCell('CAMPAIGN_TASK_CHANGE', grid);
  },
  s_spark_expedition_boss_6({ boss }) {
    if (!boss) return;
    showBoss(boss);
    tell('CAMPAIGN_BOSS_CHANGE');
  },
  s_spark_exp_grid_detail_info_10(message) {
    const { grid, type, serverName, aid, name, appear, buildId, bossId, bossHpRate } = message;
    const cell = campaign.needGridData(grid);
    if (!cell) return;
    const attack = Int64Utils.getInt64Field(message, 'attack');
    // Touches the cell itself but not its `gridData`, so owner and flag stay as they were and the
    // reach needs no update.
    Object.assign(cell, { type, serverName, aid, name, attack, appear, buildId, bossId, bossHpRate });
    cell.acModel.setAppearance(appear);
    tellCell('CAMPAIGN_GRID_CHANGE', grid);
  },

  // Ranks and the end of a day

  s_spark_expedition_rank_7({ type, myRank, myScore, ranks }) {
    const data = Object.assign(new CampaignRankVo(), { myRank, myScore });
    const isDaily = type === DAILY;
    // The empty places must exist before `place` fills them by rank. With 50 places, rank 3 goes
    // into the third, while rank 60 is appended at the end.
    data.initList((isDaily ? CFG_SparkExpDayRankAwardEx : CFG_SparkExpWeekRankAwardEx).getMaxRankRange());
    data.place(ranks);
    campaign[isDaily ? 'dailyRankData' : 'weekRankData'] = data;
    tell('CAMPAIGN_RANK_CHANGE');
  },
  s_spark_exp_clac_11({ awards, ...day }) {
    // An award for which parseItem yields nothing is left out, as the empty array vanishes in
    // flatMap.
    const items = awards.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);
    // One town name is enough for a settlement. With both empty it becomes null, which also puts
    // out its red dot.
    campaign.settlementData = day.serverName || day.secServerName ? { ...day, awards: items } : null;
    tell('CAMPAIGN_SETTLEMENT_CHANGE');
  },
  s_spark_exp_clac_state_19({ state }) {
    // Only the state changes; the rest of the settlement stays. Without a settlement the state is
    // dropped.
    if (campaign.settlementData) campaign.settlementData.state = state;
    tell('CAMPAIGN_SETTLEMENT_CHANGE');
  },

  // Fights

  s_spark_exp_pvp_enter_fuben_13(message) {
    const attack = Number(Int64Utils.getInt64Field(message, 'attack'));
    // A new object each time, because the initial one is a shared constant that `clear` puts back
    // and must not be altered.
    campaign.enterFubenVo = { attack, lastTime: message.lastTime };
    App.EventManager.emitEvent(GameEvent.ARENA_BATTLE_INFO);
  },
  s_spark_exp_fuben_enter_fuben_15({ bossIdx, serverName }) {
    campaign.enterBossVo = { bossIdx, serverName };
    App.EventManager.emitEvent(GameEvent.CAMPAIGN_BOSS_ENTER_SCENE);
  },
  s_spark_exp_scene_enter_scene_17({ buildId, serverName, killName }) {
    campaign.enterDragonVo = { buildId, serverName, killName };
    App.EventManager.emitEvent(GameEvent.CAMPAIGN_DRAGON_ENTER_SCENE);
  },

  // Ends

  /** What nobody knew of yet, the reel reveals. */
  s_spark_exp_show_win_9(message) {
    if (message.firstBuild === 1) return App.ViewManager.show(ViewId.CAMPAIGN_RANDOM_EVENT_VIEW, [message]);
    // `as const` keeps `isWin` and `viewIndex` literal. Widened to boolean and ResultPage, they
    // would no longer pick one member of the union declared for this window.
    const data = { isWin: true, viewIndex: ResultPage.Find, s_spark_exp_show_win_9: message } as const;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, data);
  },
  s_spark_exp_pvp_fail_notice_14(message) {
    const data = { isWin: false, viewIndex: ResultPage.Lost, s_spark_exp_pvp_fail_notice_14: message } as const;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_FAIL, data);
  },
  s_spark_exp_fuben_boss_kill_16(message) {
    const data = { isWin: true, viewIndex: ResultPage.BeastFelled, s_spark_exp_fuben_boss_kill_16: message } as const;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, data);
  },
  s_spark_exp_scene_boss_kill_18(message) {
    const data = { isWin: true, viewIndex: ResultPage.DragonFelled, s_spark_exp_scene_boss_kill_18: message } as const;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, data);
  },
});
