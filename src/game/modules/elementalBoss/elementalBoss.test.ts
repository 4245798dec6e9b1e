/*
 * Checks the rows of invaders, the group of servers, the choice of a layer and the two countdowns
 * against small tables made up here. The manager and the hero are shared by all tests, and the
 * theme is set to FROST before each one. Time and the day of opening are replaced by spies, so the
 * results don't depend on the real clock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { CFG_ElementBossSmallLayerEx } from '../../../config/newCfg/world/bosses';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { registerAll } from '../../../registerAll';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { ElementBossMgr } from './model/ElementBossMgr';
import { nextRefresh, timeOfTheme } from './model/invasion';

const [FROST, FROST_POWER] = [2, 10197];
const DAY = 86_400_000;
// The map has two entries for the same id, and their bosses are out of order. The first test thus
// also shows that entries are joined and rows sorted by id.
testTables({
  CFG_ElementBossBase: {
    emblem_lv: 3,
    open_day: 1,
    big_refresh_hours: [10, 13, 18],
    theme_rotate_days: 3,
    def_vest_tms: 3,
  },
  CFG_ElementBossBigMap: [
    { id: FROST, boss_list: [{ id: 200, pos: [1, 1] }] },
    {
      id: FROST,
      boss_list: [
        { id: 202, pos: [2, 2] },
        { id: 201, pos: [3, 3] },
      ],
    },
  ],
  CFG_ElementBossSmallLayer: [
    { id: 1, open_day: 1, power: 0 },
    { id: 2, open_day: 3, power: 1000 },
    { id: 3, open_day: 5, power: 5000 },
  ],
});
registerAll();
const manager = ElementBossMgr.instance;
const hero = new ActorPropertyModel();
vi.spyOn(App, 'acModel', 'get').mockReturnValue(hero);
const rows = () => manager.getMapMonInfos().map(({ bossId, hp_pct }) => [bossId, hp_pct]);
const push = (bosses: readonly (readonly [id: number, health: number])[]) => ({
  sid: 0,
  bosses: bosses.map(([id, hp_pct]) => ({ id, hp_pct, rfs_left_time: 0 })),
});

beforeEach(() => manager.setTheme(FROST));

// With true, the map decides on the rows: 200 and 201 appear with 0 although nobody told of them,
// and 999 is left out because the map doesn't have it.
test('on the great ground all invaders have a row; elsewhere those who are told of', () => {
  manager.updateMapMonInfos(
    push([
      [202, 40],
      [999, 5],
    ]),
    true,
  );
  expect(rows()).toEqual([
    [200, 0],
    [201, 0],
    [202, 40],
  ]);
  // This call adds to what is known. 200 gets its 7, while 202 keeps the 40 from before.
  manager.refMapMonInfos(
    push([
      [999, 5],
      [200, 7],
    ]),
    true,
  );
  expect(rows()).toEqual([
    [200, 7],
    [201, 0],
    [202, 40],
  ]);
  // With false, the map plays no part: 999 gets a row, 200 and 201 have none, and both reports of
  // 202 stay, in the order they came.
  manager.updateMapMonInfos(
    push([
      [999, 5],
      [202, 40],
      [202, 60],
    ]),
    false,
  );
  expect(rows()).toEqual([
    [202, 40],
    [202, 60],
    [999, 5],
  ]);
});

test('servers that are named again stand last, and the oldest one counts', () => {
  const tell = (...days: readonly (readonly [id: number, day: number])[]): void =>
    manager.initGroup(days.map(([srv_id, open_day]) => ({ srv_id, open_day, srv_name: '', open_time: 0 })));
  // The second message adds to the first. Server 2 moves behind 1, and the highest day is still
  // the 9 of server 3, which only the first message named.
  tell([2, 5], [3, 9]);
  tell([1, 4], [2, 6]);
  expect(manager.getGroupList().map(({ srv_id }) => srv_id)).toEqual([3, 1, 2]);
  expect(manager.getMaxOpenDay()).toBe(9);
});

test('the layer for a hero follows the day and his power, which is named after the planet', () => {
  // Day and power must both suffice. Power 6000 would do for layer 3, but day 4 is short of its 5;
  // on day 6 the power of 4000 is short of its 5000. Both cases fall back to layer 2.
  for (const [day, power, layer] of [
    [4, 6000, 2],
    [6, 4000, 2],
    [6, 6000, 3],
    [1, 0, 1],
  ] as const) {
    vi.spyOn(App.TimeManager, 'getOpenDay').mockReturnValue(day);
    hero.setPropValue(FROST_POWER, power);
    expect(CFG_ElementBossSmallLayerEx.getlayer(power)).toBe(layer);
  }
  const { emAC_ElementalPower } = gameProto.enum_def.ActorCondition;
  expect(ConditionStd.getName([{ type: emAC_ElementalPower, value: 50 }])).toBe('冰霜神力达到50');
});

test('when the lord is back, and when the next planet falls', () => {
  const hour = vi.spyOn(App.TimeManager, 'getTimeByDayAndHours');
  for (const [now, text] of [
    [13, '13:00刷新'],
    [14, '18:00刷新'],
    [19, '明日10:00刷新'],
  ] as const) {
    // The spy gives the hours left until a refresh, negative once it is past. At 13 the result for
    // 13 is 0, which still counts as to come. At 14 the next one is 18, and at 19 all are past, so
    // the first hour of tomorrow is named.
    hour.mockImplementation((of) => of - now);
    expect(nextRefresh()).toBe(text);
  }
  vi.spyOn(App.TimeManager, 'getOpenDay').mockReturnValue(7);
  // Day n begins at n days, so dividing by DAY gives the day itself. Themes last 3 days, such as 7
  // to 9. With the oldest server on day 7 there are 3 days to go, and on day 8 there are 2;
  // counted from the own day 7, that gives 10 and 9.
  vi.spyOn(App.TimeManager, 'getDayZeroSecond').mockImplementation((day) => day * DAY);
  expect([7, 8].map((oldest) => timeOfTheme(oldest) / DAY)).toEqual([10, 9]);
});
