/*
 * Checks the stored records and the privileges through their public calls, with small tables and a
 * fake `App`. Records go in through `change` or a strategy's handlers; the tests then look at the
 * rows, the events on a real `EventManager` and the calls of the `show` mock. Privileges are set
 * through `properties`, which the fake hero reads when asked. Some state outlives a step, such as
 * the wanted star and the stored rows, so the order of the calls within a test matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../config/ViewConst';
import { EventManager } from '../../manager/event/EventManager';
import { ActorDataStrategyFactory as Records } from './ActorDataStrategyFactory';
import { CollectionStrategy } from './gains';
import { PrivilegeMgr } from './PrivilegeMgr';

const { ActorDataType: Kind, PrivilegeType } = gameProto.enum_def;

testTables({
  CFG_ArtifactItems: [{ id: 7, task_cnt: 5 }],
  CFG_PrivilegeConfig: [
    { id: 1, type: PrivilegeType.PT_DayFreeAds, params: 3 },
    { id: 2, type: PrivilegeType.PT_DayFreeAds, params: 5 },
    { id: 3, type: PrivilegeType.PT_DayAbyssTime, params: 1800 },
    { id: 4, type: PrivilegeType.PT_DayAbyssTime, params: 3600 },
    { id: 5, type: PrivilegeType.PT_FingerTeleport },
    { id: 6, type: PrivilegeType.PT_ForeverFreeAds },
    { id: 7, type: PrivilegeType.PT_ForeverFreeAds },
    { id: 32, type: PrivilegeType.PT_HeroPortraitFull, params: 9 },
  ],
});
const events = new EventManager();
/**
 * Property values of the fake hero by their id. One that was never set reads as 0.
 */
const properties = new Map<number, number>();
const [show, showTip] = [vi.fn(), vi.fn()];
const userInfo = { bagRecyAutoRecycle: false };
App.register({
  EventManager: () => events,
  TimeManager: () => ({ serverTimeMs: 10_000 }) as never,
  MessageTipManager: () => ({ showTip }),
  ViewManager: () => ({ show, isOpened: (view: string) => view === ViewId.COLLECTIONUP_VIEW }) as never,
  UserController: () =>
    ({
      userInfo,
      heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: (id: number) => properties.get(id) ?? 0 } }) },
    }) as never,
});

const row = (fields: Fields<gameProto.actor_list_data_info>) => new gameProto.actor_list_data_info(fields);
const change = (type: number, fields: Fields<gameProto.actor_list_data_info>): void =>
  Records.getStrategy(type)!.handleChange({ type, data: row({ type, ...fields }) });

beforeEach(() => {
  Records.clear();
  show.mockClear();
});

test('rows are known by id and index; an empty list changes nothing, a row of -1 ends all', () => {
  const type = Kind.ADT_DressUpData;
  const costumes = Records.getStrategy(type)!;
  const heard = vi.fn();
  events.on(GameEvent.DRESSUP_DATA_CHANGE, heard, heard);
  costumes.handleInit({ type, list: [row({ id: 5 }), row({ id: 5, idx: 1 }), row({ id: 6 })] });
  costumes.handleInit({ type, list: [] });
  change(type, { id: 5, idx: 1, lv: 4 });
  costumes.handleDelete({ type, id: 6, idx: 1 });
  costumes.handleDelete({ type, id: 6, idx: 0 });
  // The list handed out is a copy, so taking its last row away must not touch the stored rows.
  Records.getDataList(type)!.pop();
  expect(Records.getDataList(type)!.map(({ id, idx, lv }) => [id, idx, lv])).toEqual([
    [5, 0, 0],
    [5, 1, 4],
  ]);
  costumes.handleDelete({ type, id: -1, idx: -1 });
  // Four events: the first list, the change and both deletions, even the one for index 1 of id 6,
  // which matches no row. The empty list and the row of -1 send none.
  expect([Records.getDataLength(type), heard.mock.calls.length]).toEqual([0, 4]);
  expect([Records.getDataList(Kind.ADT_MysticRecord), Records.getDataLength(Kind.ADT_MysticRecord)]).toEqual([
    undefined,
    0,
  ]);
});

test('bags begin to empty themselves with the first star of a look, and later stars leave that to the player', () => {
  const begins = (lv: number): boolean => {
    // Reset before each change, so that false after level 2 proves that this level leaves the
    // setting alone.
    userInfo.bagRecyAutoRecycle = false;
    change(Kind.ADT_DressUpData, { id: 46, lv });
    return userInfo.bagRecyAutoRecycle;
  };
  expect([begins(1), begins(2)]).toEqual([true, false]);
});

test('a star that the player asked for is shown, the growth of an artifact is told', () => {
  const collect = (...values: readonly number[]): number => {
    show.mockClear();
    for (const val of values) change(Kind.ADT_CollectionData, { id: 1, val });
    return show.mock.calls.length;
  };
  expect(collect(7)).toBe(0);
  CollectionStrategy.upStarId = 2;
  expect(collect(8)).toBe(0);
  CollectionStrategy.upStarId = 1;
  // The row stands at 8, so another 8 is no gain. The first 10 is, and it uses up the wish; the
  // second 10 and the later 11 therefore show nothing.
  expect([collect(8), collect(10, 10), collect(11)]).toEqual([0, 1, 0]); // first a level comes, then the star

  const grown: number[] = [];
  events.on(GameEvent.ARTIFACT_EFFECT_COUNT_CHANGE, (id) => grown.push(id), grown);
  // With 5 tasks to a step, 9 is only the first known value, 10 goes from step 1 to step 2, and 14
  // is still in step 2. So one event is expected.
  for (const lv of [9, 10, 14]) change(Kind.ADT_Artifact, { id: 7, lv });
  expect(grown).toEqual([7]);
});

// Held ids, then what the three kinds give. Free adverts take the largest of 3 and 5, abyss time
// adds 1800 and 3600 to 5400. For the kind without values the first row decides: 6 gives true, 7
// alone gives null.
test.each<[held: number[], ads: unknown, abyss: unknown, noAds: unknown]>([
  [[], 0, 0, null],
  [[1, 2, 3, 4], 5, 5400, null],
  [[1, 7], 3, 0, null],
  [[4, 6], 0, 3600, true],
])('privileges %j', (held, ads, abyss, noAds) => {
  // Id n is bit n - 1 of the flag, so 1, 2, 3 and 4 make 1 + 2 + 4 + 8 = 15.
  properties.set(
    Prop.PrivilegeActiveFlag,
    held.reduce((mask, id) => mask + 2 ** (id - 1), 0),
  );
  const { PT_DayFreeAds, PT_DayAbyssTime, PT_ForeverFreeAds } = PrivilegeType;
  const kinds = [PT_DayFreeAds, PT_DayAbyssTime, PT_ForeverFreeAds];
  expect(kinds.map((kind) => PrivilegeMgr.instance.getPrivilegeParamsByType(kind))).toEqual([ads, abyss, noAds]);
});

test('who may travel by pointing at the map waits between two journeys', () => {
  const canTravel = (mask: number, until: number): boolean => {
    properties.set(Prop.PrivilegeActiveFlag, mask).set(Prop.fingerTelCD, until);
    return PrivilegeMgr.instance.canFingerPos();
  };
  // Privilege 5 is bit 4, hence 16. The clock stands at 10 seconds: waiting until 10 leaves
  // nothing, waiting until 12 leaves 2000 ms. Without the privilege the answer comes before any
  // tip, so only one tip is shown.
  expect([canTravel(0, 0), canTravel(16, 10), canTravel(16, 12)]).toEqual([false, true, false]);
  expect(showTip.mock.calls.map(([{ text }]) => text)).toEqual(['任意传送特权冷却中：2秒']);
  // Id 32 uses the top bit of 32. `2 ** 31` stays positive, where `1 << 31` would be negative.
  const portraits = [0, 2 ** 31].map((mask) => {
    properties.set(Prop.PrivilegeActiveFlag, mask);
    return PrivilegeMgr.instance.getShowHeroPortraitFull(9);
  });
  expect(portraits).toEqual([false, true]);
});
