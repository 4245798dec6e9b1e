/*
 * Builds the data with which windows of the campaign can be opened without a server. Most entries
 * call fill() first and then either return view data holding a made-up message or hand the message
 * to receiveCampaign(), so it takes the same way into the model as a real one. A key with a #
 * suffix is a further state of the same window.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import { hold } from '../../../component/examples';
import { EXAMPLE_PEOPLE, exampleActor, exampleRewards } from '../../commonComp/examples';
import { fill } from '../examples';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { ResultPage, receiveCampaign } from '../model/receiveCampaign';

// How days and fights of the war end.

const best = () => EXAMPLE_PEOPLE.slice(0, 3).map((info, i) => ({ info, score: 1840 - 290 * i }));

/** Today's places, from two hundred points on. */
function rank(): readonly [tab: number] {
  fill();
  App.acModel?.setPropValue(Prop.Icon, 1);
  // The scores fall by 450 a place: 1840, 1390, 940 and so on.
  const ranks = EXAMPLE_PEOPLE.map((info, i) => ({ rank: i + 1, score: 1840 - 450 * i, info }));
  const message = new gameProto.s_spark_expedition_rank_7({ type: 1, myRank: 23, myScore: 64, ranks });
  // The tab number is returned at once and the ranks follow half a second later, so the window is
  // asked for before its list is there.
  setTimeout(() => {
    receiveCampaign().s_spark_expedition_rank_7!(message);
    // Messages tell of heroes in a way of their own
    for (const [i, user] of CampaignMgr.instance.dailyRankData!.rankList.slice(0, 3).entries())
      Object.assign(user, { acModel: exampleActor(user.actorBase!.name, [4, 2, 5][i]!) });
    // The heroes were put in after the handler had run, so listeners have to be told of the
    // finished list.
    App.EventManager.emitEvent(GameEvent.CAMPAIGN_RANK_CHANGE);
  }, 500);
  return [0];
}

/**
 * Returns a function, so that nothing is filled or received until the example is chosen. The data
 * goes through the model, hence the undefined result.
 */
const report = (state: number, kinds: number) => (): undefined => {
  fill();
  const towns = { serverName: '灯塔湾', grids: 128, builds: 9, secServerName: '萤火林', secGrids: 99 };
  // The three groups of rewards are joined before the cut, so kinds limits the total: 4 keeps the
  // first four of the whole row.
  const awards = [...exampleRewards(120, 5000, 30), ...exampleRewards(40, 800, 6), ...exampleRewards(5, 300, 2)]
    .slice(0, kinds)
    .map(({ id, type, count }) => ({ id, type, count }));
  const message = { ...towns, secbuilds: 6, list: best(), awards, state };
  receiveCampaign().s_spark_exp_clac_11!(new gameProto.s_spark_exp_clac_11(message));
};

/**
 * A firstBuild of 1 leaves the user name empty, and 0 names a player from whom the find was taken.
 * The type decides between the fields of a beast and those of a building.
 */
const found = (type: CampGridType, firstBuild: number) => () => {
  fill();
  const isBeast = type === CampGridType.BOSS_EVENT;
  // A missing event or an empty list gives boss 0, so the example still opens.
  const bossId = CFG_SparkExpEventEx.getEvent(CampGridType.BOSS_EVENT, 1)?.bossId[0] ?? 0;
  const what = isBeast ? { bossIdx: 1, bossId } : { buildId: 1 };
  const message = { type, ...what, firstBuild, userName: firstBuild ? '' : '青岚' };
  return {
    isWin: true as const,
    viewIndex: isBeast ? (ResultPage.Beast as const) : (ResultPage.Find as const),
    s_spark_exp_show_win_9: new gameProto.s_spark_exp_show_win_9(message),
  };
};

export const examples: Examples = {
  [ViewId.CAMPAIGN_FIGHT_READY_VIEW]: () => {
    fill();
    // Called before the undefined is returned, as this window gets no view data here.
    hold(ViewId.CAMPAIGN_FIGHT_READY_VIEW);
    return undefined;
  },
  [ViewId.CAMPAIGN_RANK_VIEW]: rank,
  [ViewId.CAMPAIGN_AWARD_VIEW]: () => [0],
  // Calling rank() also starts the delayed message; its tab 0 becomes tab 2 here.
  [`${ViewId.CAMPAIGN_AWARD_VIEW}#rank` as const]: () => [rank()[0] + 2],
  [ViewId.CAMPAIGN_LOG_VIEW]: report(1, 4),
  [`${ViewId.CAMPAIGN_LOG_VIEW}#taken` as const]: report(2, 9),
  [`${ViewId.CAMPAIGN_RESULT_WIN}#errand` as const]: () => {
    fill();
    return { isWin: true, viewIndex: ResultPage.Errand, taskId: 1 };
  },
  [`${ViewId.CAMPAIGN_RESULT_WIN}#find` as const]: found(CampGridType.BUILD_EVENT, 1),
  [`${ViewId.CAMPAIGN_RESULT_WIN}#taken` as const]: found(CampGridType.BUILD_EVENT, 0),
  [`${ViewId.CAMPAIGN_RESULT_WIN}#beast` as const]: found(CampGridType.BOSS_EVENT, 1),
  [`${ViewId.CAMPAIGN_RESULT_WIN}#felled` as const]: () => {
    fill();
    // Takes the second beast, while found() shows the first; bossIdx below has to name the same
    // one.
    const bossId = CFG_SparkExpEventEx.getEvent(CampGridType.BOSS_EVENT, 2)?.bossId[0] ?? 0;
    const message = new gameProto.s_spark_exp_fuben_boss_kill_16({ bossIdx: 2, bossId });
    return { isWin: true, viewIndex: ResultPage.BeastFelled, s_spark_exp_fuben_boss_kill_16: message };
  },
  [`${ViewId.CAMPAIGN_RESULT_WIN}#dragon` as const]: () => {
    fill();
    const fields = { buildId: 7, serverName: '灯塔湾', killName: '青岚' };
    const message = new gameProto.s_spark_exp_scene_boss_kill_18(fields);
    return { isWin: true, viewIndex: ResultPage.DragonFelled, s_spark_exp_scene_boss_kill_18: message };
  },
  [ViewId.CAMPAIGN_RESULT_FAIL]: () => {
    fill();
    const message = new gameProto.s_spark_exp_pvp_fail_notice_14({ userName: '夜行人' });
    return { isWin: false, viewIndex: ResultPage.Lost, s_spark_exp_pvp_fail_notice_14: message };
  },
};
