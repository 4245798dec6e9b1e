/*
 * Plays server messages into the feast, the carnivals and the celebration of souls, and checks
 * what their managers answer afterwards. Messages go in through the protocol object, so the
 * receivers do their real work on indexes and events. The tables are small ones made here, and the
 * expected numbers follow from them. The managers are singletons that outlive a test; the feast is
 * emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { CFG_SoulCelebrationEx } from '../../../config/newCfg/tasks/CFG_SoulCelebrationEx';
import { registerAll } from '../../../registerAll';
import { Activity102 } from '../../net/protocol/Activity102';
import { PhysicsActivityMgr } from '../physicsActivity/model/PhysicsActivityMgr';
import { SoulCelebrationMgr } from '../soulCelebration/model/SoulCelebrationMgr';
import { CycleActMgr } from './model/CycleActMgr';

registerAll();
/**
 * Keys and ids count from 1, but an id given in the row itself would win, as it is spread last.
 */
const rows = (...list: readonly object[]) => Object.fromEntries(list.map((row, i) => [i + 1, { id: i + 1, ...row }]));
/**
 * The last band ends at 4, so both rankings start with four empty places.
 */
const BANDS = rows({ range: [1, 1], rank_min_score: 5000 }, { range: [2, 4], rank_min_score: 100 });
const GOALS = rows({ score: 100 }, { score: 500 }, { score: 900 });
testTables({
  CFG_LAD_RideBase: { pray_award_score: 100 },
  CFG_LAD_RideRank: BANDS,
  CFG_LAD_RidePrayRank: BANDS,
  CFG_LAD_RideReach: GOALS,
  CFG_LAD_RidePrayReach: GOALS,
  CFG_LAD_RideConsume: rows({ count: 10 }, { count: 20 }),
  CFG_Item_Int: { 7: { id: 7, showColor: 3 }, 8: { id: 8, showColor: 5 } },
  CFG_SoulCelebration: {
    1: {
      1: { id: 101, show_type: 3, award: { id: 7 } },
      2: { id: 102, show_type: 3, award: { id: 8 } },
      3: { id: 103, show_type: 1, award: { id: 8 } },
    },
  },
});

const feast = CycleActMgr.instance;
const server = new Activity102();
const tell = (sub: number, message: object): void => server.handleMessage(102, sub, message);
beforeEach(() => {
  // Telling the theme changes nothing but actId, so without this the scores and lists of the test
  // before would still be there.
  feast.clear();
  tell(1, { act_id: 1 });
});

test('a ranking has a place for each rank of its bands, and those beyond follow', () => {
  const list = [
    { rank: 2, score: 300, info: { name: 'A' } },
    { rank: 9, score: 50, info: { name: 'B' } },
  ];
  // Rank 2 fills one of the four places that the bands give; rank 9 has no place and is added at
  // the end.
  tell(2, { rank: 2, score: 300, list, reach: [] });
  expect(feast.rankData!.rankList.map(({ rank, score }) => [rank, score])).toEqual([
    [1, 0],
    [2, 300],
    [3, 0],
    [4, 0],
    [9, 50],
  ]);
  // Without a theme there are no bands and so no empty places: the list holds just the two who
  // were sent.
  tell(1, { act_id: 0 });
  tell(2, { rank: 0, score: 0, list, reach: [] });
  expect(feast.rankData!.rankList).toHaveLength(2);
});

test('milestones are fetched one after the other, up to the last', () => {
  const next = () => [
    ...[feast.proAward.index, feast.proAward.state, feast.canGetRankScoreAward()],
    feast.milestoneNow.goal?.score,
  ];
  const rank = (score: number, reach: number[]): void => tell(2, { rank: 1, score, list: [], reach });
  // No 0 in the list means nothing is left to fetch, so the first state stays, and the goal falls
  // back to the last milestone, 900.
  rank(600, [1, 1, 1]);
  expect(next()).toEqual([1, -1, false, 900]);
  // The first 0 is second in the list, so milestone 2 is next, and its 500 is within the score of
  // 600.
  rank(600, [1, 0, 0]);
  expect(next()).toEqual([2, 0, true, 500]);
  // Fetching 2 opens 3 without a new ranking message; 900 is still beyond 600.
  tell(3, { state: 1, index: 2 });
  expect(next()).toEqual([3, 0, false, 900]);
  rank(900, [1, 1, 0]);
  // After the last milestone the index moves on to 4, where no row exists. The score of 900 would
  // be enough, yet nothing can be fetched.
  tell(3, { state: 1, index: 3 });
  expect(next()).toEqual([4, 0, false, 900]);
});

test('luck fills bags, and what lies before a fetched milestone counts as fetched', () => {
  const state = () => [feast.getLuck(), feast.canGetPrayLuckAward(), feast.canGetPrayScoreAward()];
  // There is no wish data yet, so the news of an award is dropped.
  tell(5, { luck_award: 1, reach: [1] });
  expect(feast.prayData).toBeNull();
  // One bag at 100 is taken off the luck of 250, which leaves 150, enough for another. Milestone 2
  // needs 500 of the 900 reached.
  tell(4, { luck: 250, luck_award: 1, list: [], rank: 1, score: 900, reach: [1, 0, 0] });
  expect(state()).toEqual([150, true, true]);
  // The last 1 is third, so all three milestones count as fetched despite the 0 between; 250 less
  // two bags leaves 50.
  tell(5, { luck_award: 2, reach: [1, 0, 1] });
  expect(state()).toEqual([50, false, false]);
});

test('gifts and steps change one by one, and a gift that was never listed stays unknown', () => {
  tell(6, { list: [{ id: 3, buyCount: 0 }] });
  tell(7, { data: { id: 3, buyCount: 2 } });
  tell(7, { data: { id: 4, buyCount: 1 } });
  expect([feast.getGiftVo(3)?.buyCount, feast.getGiftVo(4)]).toEqual([2, null]);
  // A use of 15 passes the step at 10 but not the one at 20.
  tell(8, { count: 15, list: [] });
  expect([1, 2].map((id) => feast.canGetConsumeAward(id))).toEqual([true, false]);
  // States above 0 count as fetched, so 2 does as well as 1.
  tell(9, { id: 1, state: 2 });
  expect([feast.canGetConsumeAward(1), feast.hasGetConsumeAward(1)]).toEqual([false, true]);
});

test('the carnivals and the celebration of souls keep what the server says', () => {
  const carnival = PhysicsActivityMgr.instance;
  const heard = vi.spyOn(App.EventManager, 'emitEvent');
  const act = { act_id: 1, open_day: 5, end_day: 11, stats: 1 };
  tell(12, { list: [act, { ...act, act_id: 0 }] });
  expect(heard).not.toHaveBeenCalled();
  tell(17, { info: { ...act, stats: 2 } });
  expect([carnival.getActCarnival(1)?.state, carnival.getActCarnival(0)]).toEqual([1, null]);
  // The idx of a task counts from 1: task 3 lands in the third slot, and the two before it stay
  // undefined.
  tell(13, { count: 2 ** 24, score: 40, list: [1] });
  tell(19, { idx: 3, state: 1 });
  tell(18, {});
  expect(carnival.physicsData).toMatchObject({ pinPos: 2 ** 24, score: 40, taskAwardList: [undefined, undefined, 1] });
  // Four messages came after the check that nothing was heard, but they lead to three events, in
  // this order.
  expect(heard.mock.calls.map(([event]) => event)).toEqual([
    'ACTIVITY_LIST_UPDATE',
    'PHYSICS_CHANGE',
    'PHYSICS_TASK_CHANGE',
  ]);

  // Progress is kept by event number from 0, so event 2 is the third entry, while idx 2 of the
  // awards is the second.
  tell(20, { event: [1], list: [0, 0] });
  tell(21, { event: 2, value: 5 });
  tell(22, { idx: 2, state: 1 });
  tell(23, { count: 63 });
  expect(SoulCelebrationMgr.instance.soulData).toEqual({
    ...{ drawCount: 63, taskAwardList: [0, 1] },
    taskProgressList: [1, undefined, 5],
  });
  // Row 102, whose item has showColor 5, comes before 101, whose item has 3; 103 is of another
  // show_type and stays out.
  expect(CFG_SoulCelebrationEx.getAwardListByType(1, 3)?.map(({ id }) => id)).toEqual([102, 101]);
  expect(CFG_SoulCelebrationEx.getAwardListByType(2, 3)).toBeNull();
});
