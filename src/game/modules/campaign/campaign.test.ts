/*
 * Checks the campaign's map geometry, tables and model by feeding server messages to the real
 * receivers and reading the result from CampaignMgr and its helpers. The tables are set before the
 * manager and receivers are obtained. Those two and the hero are shared by all tests; only the
 * event log and the registered App services are renewed before each one. A test therefore has to
 * send whatever state it relies on, mostly through start and take.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import {
  CFG_SparkExpBuildEx,
  CFG_SparkExpDayRankAwardEx,
  CFG_SparkExpEventEx,
} from '../../../config/newCfg/world/campaign';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { CampaignMapHelper as Grid } from './model/CampaignMapHelper';
import { CampaignMgr } from './model/CampaignMgr';
import { holderOf, Ranking, rankingOf } from './model/ranks';
import { receiveCampaign } from './model/receiveCampaign';
import { siteAt } from './model/sites';

/**
 * Column 19 of row 21, far from the edges, so it has all six neighbours.
 */
const HOME = 880;
const [RED, BLUE] = [1, 2];
// Only the columns that the tests read are given. Building 1 covers seven cells around HOME;
// building 2 has its main cell at 205 and also covers 206 and 246.
testTables({
  CFG_SparkExpeditionBase: { max_energy: 100 },
  CFG_SparkExpBuild: {
    1: { id: 1, grid: HOME, grids: [HOME, ...Grid.getNeighborList(HOME)] },
    2: { id: 2, grid: 205, grids: [205, 206, 246] },
  },
  CFG_SparkExpEvent: { 2: { 1: { id: 2, idx: 1, icon: 'mine' } }, 3: { 1: { id: 3, idx: 1, bossId: [70, 71] } } },
  CFG_Monster_Int: { 71: { id: 71, icon: 'mammoth' } },
  CFG_SparkExpDayRankAward: {
    1: { id: 1, range: [1, 1] },
    2: { id: 2, range: [2, 3], condValue: 100 },
    3: { id: 3, range: [4, 10] },
  },
});

const campaign = CampaignMgr.instance;
const receive = receiveCampaign() as Required<ReturnType<typeof receiveCampaign>>;
const hero = new ActorPropertyModel();
let heard: (readonly [string, ...unknown[]])[] = [];

// Events are recorded with their arguments instead of being delivered, so tests can compare both
// names and order.
beforeEach(() => {
  heard = [];
  App.register({
    EventManager: () => ({ emitEvent: (...event: [string]) => heard.push(event) }),
    UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }),
  } as never);
});

/**
 * The side and the energy spent are sent before the map. With a maximum of 100, a count of 30
 * leaves 70.
 */
const start = (fields: Fields<gameProto.s_spark_expedition_init_2>, count = 0): void => {
  receive.s_spark_exp_actor_data_12(new gameProto.s_spark_exp_actor_data_12({ gameId: 5, camp: RED, count }));
  receive.s_spark_expedition_init_2(new gameProto.s_spark_expedition_init_2(fields));
};
const take = (grid: number, owner: number, flag = 0): void =>
  receive.s_spark_expedition_grid_4(new gameProto.s_spark_expedition_grid_4({ grid: { grid, owner, flag } }));

// Cells 0 and 1680 are opposite corners of the map, where neighbours outside are left out. 880 and
// 881 lie in an odd and an even column, which use different offsets.
test.each([
  [0, [1, 41]],
  [1, [43, 2, 0, 41, 42]],
  [880, [922, 881, 839, 879, 920, 921]],
  [881, [882, 841, 840, 839, 880, 922]],
  [1680, [1639, 1638, 1679]],
])('cell %i has its neighbours in this order', (cell, beside) => {
  expect(Grid.getNeighborList(cell)).toEqual(beside);
});

test('every cell is found where it is drawn, and only those in sight are drawn', () => {
  for (let cell = 0; cell < Grid.COUNT; cell++) {
    const { x, y } = Grid.getPos(cell);
    // The left corner is 56.5 pixels from the middle, so a point 54 to the left and 2 up is still
    // inside. At 45 up the slanted edge is only about 32 away, so the same 54 falls outside.
    expect([Grid.cellAt({ x, y }), Grid.cellAt({ x: x - 54, y: y + 2 })]).toEqual([cell, cell]);
    // Two cells share the box's corner with this one.
    expect(Grid.cellAt({ x: x - 54, y: y + 45 })).not.toBe(cell);
  }
  // Positions count from the middle of the map, so its full width lies far beyond the right edge.
  expect(Grid.cellAt({ x: Grid.size.width, y: 0 })).toBe(-1);
  // This window touches 145 of the 1681 cells: nine odd columns of nine cells and eight even ones
  // of eight.
  const seen = Grid.cellsIn(Grid.getPos(HOME), 1366, 768);
  expect([seen.length < 180, seen.includes(HOME), Grid.cellsIn(Grid.getPos(0), 10, 10)]).toEqual([true, true, [0]]);
});

test('buildings, beasts and bands are found by what they cover', () => {
  const { getBuildByGrid, getMultiBuildByGrid } = CFG_SparkExpBuildEx;
  // The first lookup knows just a building's main cell, the second every cell it covers, hence
  // undefined for 206 in one and building 2 in the other.
  expect([getBuildByGrid(206), getMultiBuildByGrid(206)?.id, getMultiBuildByGrid(205)?.id]).toEqual([undefined, 2, 2]);
  expect([CFG_SparkExpEventEx.getBossEvent(71)?.idx, CFG_SparkExpEventEx.getEvent(1, 9)]).toEqual([1, null]);
  const { getMaxRankRange, getRankCfgByRank } = CFG_SparkExpDayRankAwardEx;
  // Rank 3 falls into the range from 2 to 3, which is row 2; rank 11 is past the last range.
  expect([getMaxRankRange(), getRankCfgByRank(3)?.id, getRankCfgByRank(11)]).toEqual([10, 2, null]);
});

test('a cell that changes hands belongs to one side, keeps what is known of it, and moves the reach', () => {
  const city = [HOME, ...Grid.getNeighborList(HOME)];
  start({ grids: city.map((grid) => ({ grid, owner: RED })) });
  const [far, near] = [100, campaign.getEmptyGrid()];
  // The cell offered as empty must lie outside the city and be one where the player can begin
  // something.
  expect([city.includes(near), campaign.getGridData(near)!.canSearch]).toEqual([false, true]);

  // The name arrives before the owner changes, so the later check proves that a change of owner
  // leaves the details alone.
  receive.s_spark_exp_grid_detail_info_10(new gameProto.s_spark_exp_grid_detail_info_10({ grid: near, name: '老陈' }));
  take(near, RED);
  expect(campaign.getEmptyGrid()).not.toBe(near);
  take(far, BLUE);
  expect(campaign.getMyBuildList().map(({ index }) => index)).toEqual([...city, near]);
  expect(campaign.getGridData(far)).toMatchObject({ active: true, canSearch: false });

  expect(Grid.getNeighborList(near).every((cell) => campaign.getGridData(cell)!.active)).toBe(true);
  // Blue takes the cell while its flag names red. It leaves the player's list but stays free of
  // fog.
  take(near, BLUE, RED);
  expect(campaign.getMyBuildList()).toHaveLength(city.length);
  expect(campaign.getGridData(near)).toMatchObject({ name: '老陈', active: true, canSearch: false });
  expect(heard.at(-1)).toEqual(['CAMPAIGN_GRID_CHANGE', [near]]);
  // A cell beside the map changes nothing.
  take(5000, RED);
  expect(campaign.getMyBuildList()).toHaveLength(city.length);
});

test('what is done comes first, and an empty map still tells of its tasks', () => {
  start({ tasks: [{ grid: 40 }, { grid: 12, state: 1 }, { grid: 7, state: 1 }] });
  // Cell 12 is sent before 7, yet 7 comes out first, so the order among finished tasks is not that
  // of arrival.
  expect(campaign.getTaskDataList().map(({ index }) => index)).toEqual([7, 12, 40]);
  // Changes of the hero's properties raise events of their own, which are dropped here.
  expect(heard.filter(([name]) => !name.startsWith('ACMODEL') && name !== 'MY_ACMODEL_PROP')).toEqual([
    ['CAMPAIGN_INFO'],
    ['CAMPAIGN_TASK_CHANGE', [-1]],
  ]);
});

test('energy below nothing is only shown as it was told at the start, and only later gains are told', () => {
  start({}, 30);
  expect([hero.getPropValueAsNumber(Prop.Spark_Energy), campaign.showSparkScore]).toEqual([70, false]);
  // A count of 120 makes myPower 100 - 120 = -20, while the hero's property keeps the 70 from the
  // start.
  receive.s_spark_expedition_cnt_sco_3(new gameProto.s_spark_expedition_cnt_sco_3({ score: 9, count: 120 }));
  expect([hero.getPropValueAsNumber(Prop.Spark_Energy), campaign.myPower, campaign.showSparkScore]).toEqual([
    ...[70, -20, true],
  ]);
  // Told at the start, the same -20 does reach the property.
  start({}, 120);
  expect(hero.getPropValueAsNumber(Prop.Spark_Energy)).toBe(-20);
});

test('a ranking has all its places, and whoever stands beyond them follows', () => {
  const ranks = [
    { rank: 2, score: 8 },
    { rank: 40, score: 1 },
  ];
  receive.s_spark_expedition_rank_7(new gameProto.s_spark_expedition_rank_7({ type: 1, ranks }));
  // The table's ranges end at 10, so ten places exist even when empty. Rank 40 is appended as the
  // eleventh entry.
  const list = campaign.dailyRankData!.rankList;
  expect([list.length, list[0]!.score, list[1]!.score, list[10]!.rank]).toEqual([11, 0, 8, 40]);
});

test('without names there is no settlement, and its state changes only while there is one', () => {
  const settle = (serverName: string) =>
    receive.s_spark_exp_clac_11(new gameProto.s_spark_exp_clac_11({ serverName, state: 1 }));
  const fetch = () => receive.s_spark_exp_clac_state_19(new gameProto.s_spark_exp_clac_state_19({ state: 2 }));
  settle('灯塔湾');
  fetch();
  expect(campaign.settlementData?.state).toBe(2);
  settle('');
  fetch();
  // Four messages were sent and four events heard, so the last one is announced even though there
  // is no settlement left to change.
  expect([campaign.settlementData, heard.length]).toEqual([null, 4]);
});

test('nobody has a place whose score he lacks', () => {
  // Places 2 and 3 require 100 points, so 80 is not enough there. Place 1 and places from 4 on
  // have no such condition, which is why 5 points suffice for the fourth.
  const ranks = [80, 80, 80, 5].map((score, i) => ({ rank: i + 1, score, info: { name: `${i + 1}` } }));
  receive.s_spark_expedition_rank_7(new gameProto.s_spark_expedition_rank_7({ type: 1, ranks } as never));
  const { rankList } = rankingOf(Ranking.Daily)!;
  const names = rankList.slice(0, 5).map((user) => holderOf(Ranking.Daily, user)?.name);
  expect([names, rankList.length]).toEqual([['1', undefined, undefined, '4', undefined], 10]);
});

test('finds stand on the map by their picture and beasts by their head; an errand is no sight', () => {
  const cells = [
    { grid: 3, type: 1, id: 1, owner: RED },
    { grid: 4, type: 2, id: 1, owner: BLUE },
    { grid: 5, type: 3, id: 71 },
  ];
  // The errand gives null, the find takes its icon from the event table by kind and id, and the
  // beast takes its own from the monster table.
  start({ grids: cells.map((cell) => new gameProto.spark_exp_grid(cell)) });
  expect(siteAt(3)).toBeNull();
  expect(siteAt(4)).toMatchObject({ picture: 'ui/campaign/campaign/mine', owner: BLUE, beast: 0 });
  expect(siteAt(5)).toMatchObject({ picture: 'image/monster/mammoth', beast: 71 });
});
