/*
 * Feeds server messages straight to the client's socket dispatcher and checks what the current map
 * makes of them: scene changes, failed loads, reconnects, and units that come and go. The client
 * starts once, with assets from disk, and the tests share its managers. A test usually enters a
 * scene, lets the server speak while the map loads, waits with `arrived`, then reads
 * `MapManager.curMap`. The order of tests counts, since one of them works on the map at hand
 * without entering any.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_Scene } from '../src/config/autoCFG/ConfigInterface';
import { UnitType } from '../src/config/GameDefine';
import { GameEvent } from '../src/config/GameEvent';
import { MapEvent } from '../src/config/MapEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { frame } from '../src/engine/node/frame';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import { windowSize } from '../src/engine/node/windowSize';
import { markup } from '../src/engine/parts/markup';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { framework } from '../src/framework/Framework';
import { Logger } from '../src/framework/log/Logger';
import { EntityManager } from '../src/game/map/EntityManager';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { MapLoading } from '../src/game/modules/map/view/MapLoading';
import type { MsgBoxEx } from '../src/game/modules/msgBox/view/MsgBoxEx';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import type { VoHero } from '../src/game/unit/VoHero';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, tap, until } from './boot';

const PLACE = { px: 2000, py: 1900 };
/**
 * Monster handles are built as MONSTER + n, and `monsters()` gives back the small n. They exceed
 * 32 bits but are still exact as numbers.
 */
const MONSTER = 2 ** 32;
const SLIME = 10_001;
const HOME = 2;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  // The fields are laid over a fresh message, so what a test leaves out keeps the value it had
  // after construction.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}
const enter = (sid: number): void => tell(gameProto.s_actor_enter_scene_13, { sid, fid: 0, ...PLACE });
const appear = (handle: number, x = 2100): void =>
  tell(gameProto.s_monster_appear_3, { common: { handle, id: SLIME, x, y: 1900 }, cur_hp: 5, max_hp: 5 });
const vanish = (handle: number): void => tell(gameProto.s_entity_disappear_6, { handle });
const monsters = (): number[] =>
  MapManager.curMap!.monsterList.map(({ data }) => Number(data.handler) - MONSTER).sort((a, b) => a - b);
/**
 * The load must be over, the hero made and the cover gone. Monsters aren't waited for, so a test
 * that needs them polls `monsters()` as well.
 */
const arrived = (): Promise<unknown> =>
  until(
    () => !MapManager.isMapLoading() && MapManager.curMap?.mainPlayer && !App.ViewManager.hasView(ViewId.MAP_LOADING),
  );

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // nobody talks by chance
  const shown = vi.fn();
  void showWorld(2, 0).then(shown);
  await until(() => shown.mock.calls.length);
  await arrived();
}, 30_000);

/**
 * The start value 1 is the node itself: a leaf counts 1, a parent of two leaves 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);
/** All that a map could leave behind. */
async function remains(): Promise<object> {
  // Otherwise a monster still being made could upset the counts. The caller must have let one
  // appear, or this wait never succeeds.
  await until(() => MapManager.curMap!.monsterList[0]?.infoCom);
  await pass(4); // timers and assets are swept now and then
  return {
    // Sounds stay once they were heard.
    assets: [...assets.references].filter(([key]) => !key.startsWith('sound:')).sort(),
    counts: [...LoadUtils.assetInfoMap.values()]
      .filter(({ path }) => !path.startsWith('sound/'))
      .map(({ path, count }) => `${path}: ${count}`)
      .sort(),
    nodes: countNodes(stage.root),
    components: frame.components.length,
    listeners: App.EventManager.count,
    timers: `${framework.timer}`,
  };
}

test('of ten quick changes the last one holds, and nothing of the others is left', { timeout: 60_000 }, async () => {
  enter(3);
  appear(MONSTER);
  await arrived();
  // Becomes the yardstick: what scene 3 with one monster holds once two snapshots in a row agree.
  let once: object = {};
  // Files are on their way, and timers run by the clock.
  await vi.waitFor(async () => expect((once = await remains())).toEqual(await remains()), { timeout: 20_000 });
  enter(HOME);
  await arrived();
  const scenes = [3, 4, 5, 6, HOME, 3, HOME, 5, 4, 3];
  for (const [i, scene] of scenes.entries()) {
    enter(scene);
    // The last monster gets n = 0 and the others 1 to 9, so [0] at the end proves that none of
    // those nine came through.
    appear(MONSTER + (i === 9 ? 0 : i + 1)); // the server may forget to say that he has left the others
    // The pauses grow from 0 to 0.36 seconds, so the changes interrupt a load at different stages.
    await pass(i * 0.04);
  }
  await arrived();
  expect(MapManager.curMapId).toBe(3);
  await vi.waitFor(async () => expect(await remains()).toEqual(once), { timeout: 20_000 });
  expect(monsters()).toEqual([0]);
});

test('also a scene of a kind that the client does not know can be entered, and is asked for its bosses', async () => {
  const ask = vi.spyOn(Misc15, 'sendMinimap');
  vi.spyOn(CFG_Scene.getOrNull(4)!, 'type', 'get').mockReturnValue(0);
  enter(4);
  await arrived();
  expect([MapManager.curMapId, ask.mock.calls]).toEqual([4, [[4]]]);
});

test('what happens while a map loads is told afterwards, in order', async () => {
  enter(HOME);
  appear(MONSTER + 1);
  appear(MONSTER + 2);
  // Order matters here: the loss of health needs monster 2, and monster 1 must leave before it
  // appears again. Replayed in turn, the messages put monster 1 at 2400 with 5 health and monster
  // 2 at 2100 with 3.
  tell(gameProto.s_entity_prop_change_5, { handle: MONSTER + 2, vals: { [Prop.CREATURE_HP]: 3 } });
  vanish(MONSTER + 1);
  appear(MONSTER + 1, 2300);
  tell(gameProto.s_entity_move_1, { handle: MONSTER + 1, cur_x: 2300, cur_y: 1900, dest_x: 2400, dest_y: 1900 });
  expect(EntityManager.instance.getEntityListByType(UnitType.Monster, HOME)).toEqual([]);
  await arrived();
  await until(() => monsters().length === 2);
  const [first, second] = [1, 2].map((id) => MapManager.curMap!.getEntityByHandle(String(MONSTER + id))!);
  expect([first!.node.x, first!.getHp(), second!.node.x, second!.getHp()]).toEqual([2400, 5, 2100, 3]);
});

test('the bar of a loading map shows how much of it is there', async () => {
  // No event has to announce 0%, so it is allowed from the start. The set is also the listener's
  // target, by which `targetOff` removes it.
  const told = new Set(['0%']);
  App.EventManager.on(MapEvent.LOAD_MAP_PROGRESS, (share) => told.add(`${Math.ceil(100 * share)}%`), told);
  const shown = new Set<string>();
  enter(6);
  const { percent } = await until(() => stage.root.getComponentInChildren(MapLoading));
  // `add` returns the set, which is truthy, so the right side never ends the wait. It notes the
  // text at each look until the label is destroyed.
  await until(() => !percent.isValid || !shown.add(percent.string));
  App.EventManager.targetOff(told);
  expect([[...shown].filter((text) => !told.has(text)), told.size > 5, shown.has('100%')]).toEqual([[], true, true]);
});

/** As the client does when the player logs in anew. */
function closeMap(): void {
  MapManager.closeCurrMap();
  MapManager.instance.clearOldMapInfo();
}
// `interrupt` runs between the two entries. In the last case it does nothing, and only fid
// changes, from 0 to 7.
test.each([
  ['a cut', 3, 0, () => App.EventManager.emitEvent(GameEvent.RECONNECT_START)],
  ['another login', 4, 0, closeMap],
  ['a change to another dungeon on the same ground', 5, 7, () => {}],
])('after %s the server tells anew who is there, also if the map was still loading', async (_, sid, fid, interrupt) => {
  enter(sid);
  appear(MONSTER + 1);
  appear(MONSTER + 2);
  interrupt();
  tell(gameProto.s_actor_enter_scene_13, { sid, fid, px: 2500, py: 1900 });
  // Only monster 2 is told again. If messages from before the interruption were kept, monster 1
  // would show up too, or monster 2 would stand at 2100.
  appear(MONSTER + 2, 2700);
  await arrived();
  await until(() => monsters().length);
  await pass(0.5);
  const [monster] = MapManager.curMap!.monsterList;
  const { mainPlayer, fbId } = MapManager.curMap!;
  expect([monsters(), monster!.node.x, mainPlayer!.position, fbId]).toEqual([[2], 2700, { x: 2500, y: 1900 }, fid]);
});

test("a map that can't be had says so, and is tried again with everybody on it", async () => {
  const read = vi.spyOn(App.ResManager, 'readConfigFile').mockReturnValueOnce(null);
  vi.mocked(Logger.error).mockClear();
  enter(HOME);
  appear(MONSTER + 1);
  const notice = (await until(() => App.ViewManager.hasView(ViewId.MsgBoxEx))) as MsgBoxEx;
  expect([notice.content.string, MapManager.isMapLoading(), App.ViewManager.isOpened(ViewId.MAP_LOADING)]).toEqual([
    '地图加载失败，请检查网络后重试',
    false,
    false,
  ]);
  expect(Logger.error).toHaveBeenCalledTimes(1);
  // This one comes after the failure, while no map is loading. It has to be kept beside monster 1
  // until the retry.
  appear(MONSTER + 2);
  tap(notice.okBtn.node);
  await arrived();
  await until(() => monsters().length === 2);
  expect([MapManager.curMapId, monsters()]).toEqual([HOME, [1, 2]]);
  read.mockRestore();
});

test.each([
  ['that notice goes', false],
  ['another question stays', true],
])('%s when the next map comes', async (_, isOther) => {
  const { ViewManager } = App;
  const isAsked = (): boolean => ViewManager.isOpened(ViewId.MsgBoxEx);
  const read = vi.spyOn(App.ResManager, 'readConfigFile').mockReturnValueOnce(null);
  enter(5);
  await until(isAsked);
  read.mockRestore();
  if (isOther) {
    ViewManager.closeByUri(ViewId.MsgBoxEx);
    ViewManager.show(ViewId.MsgBoxEx, { content: markup`?` });
    await until(isAsked);
  }
  enter(HOME);
  await arrived();
  expect(isAsked()).toBe(isOther);
  ViewManager.closeByUri(ViewId.MsgBoxEx);
});

test("a map doesn't wait for its cover for ever, nor is a late one seen; a hero who can't be had is tried again", async () => {
  const show = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  enter(5);
  // The spy must be in place before the hero is made. His first attempt gets null and the second a
  // real unit, hence two calls.
  const create = vi.spyOn(MapManager.curMap!.factory, 'createAsync').mockResolvedValueOnce(null);
  await until(() => MapManager.curMap!.mainPlayer);
  expect([create.mock.calls.length, MapManager.isMapLoading()]).toEqual([2, false]);
  appear(MONSTER + 1);
  await until(() => monsters().length);
  show.mockRestore();
  const closed = vi.fn();
  App.EventManager.on(GameEvent.VIEW_CLOSE, closed, closed);
  // No map is loading any more, so the cover has to close again once it has come.
  App.ViewManager.show(ViewId.MAP_LOADING, undefined);
  await until(() => closed.mock.calls.length);
  expect(App.ViewManager.isOpened(ViewId.MAP_LOADING)).toBe(false);
  App.EventManager.targetOff(closed);
});

test('six units are made at an update, monsters first; who leaves before his turn never appears', async () => {
  const map = MapManager.curMap!;
  // Paused, so that the units counted are those made by the calls of `update` below. The map is
  // the one the test before left.
  map.pause();
  const create = vi.spyOn(map.factory, 'createAsync').mockResolvedValue(null);
  const fire = (handle: number): void => tell(gameProto.s_fire_appear_9, { common: { handle, x: 2000, y: 1900 } });
  // The fires are told first, yet come last. One of ten monsters leaves, so nine and three fires
  // remain: six monsters, then three with the three fires, then nothing.
  for (let i = 0; i < 3; i++) fire(2 * MONSTER + i);
  for (let i = 0; i < 10; i++) appear(MONSTER + 10 + i);
  await pass(0.2);
  vanish(MONSTER + 17);
  const made = (): string => {
    create.mockClear();
    map.update(1 / 60);
    return create.mock.calls.map(([{ unitType }]) => UnitType[unitType]![0]).join('');
  };
  expect([made(), made(), made()]).toEqual(['MMMMMM', 'MMMFFF', '']);
  create.mockRestore();
  map.resume();
});

test('who leaves while his picture is on the way is not seen', async () => {
  enter(3);
  await arrived();
  const map = MapManager.curMap!;
  const create = vi.spyOn(map.factory, 'createAsync');
  appear(MONSTER + 1);
  await until(() => create.mock.calls.length);
  vanish(MONSTER + 1);
  // The recorded result is the promise of the unit. Awaiting it makes sure that the unit was
  // finished after the monster had left; the one remaining is the hero.
  const unit = await create.mock.results[0]!.value;
  await pass(0.2);
  expect([unit.isValidUnit(), monsters(), map.units.length]).toEqual([false, [], 1]);
});

test('whoever stood there before the map came has the weapons that float around him', async () => {
  const [stranger, weapon] = [50, { id: 209, series: { time: 1, series: 1, server: 1 } }];
  enter(4);
  tell(gameProto.s_actor_appear_2, {
    common: { handle: stranger, x: 2100, y: 1900 },
    vals: { [Prop.HeroId]: 1, [Prop.CREATURE_HP]: 5 },
  });
  // The weapon is for a player who hasn't been made yet, so it must be kept for him: grid 3
  // becomes key 3.
  tell(gameProto.s_send_mj_weapons_9, { handle: stranger, grid: 3, item_info: weapon });
  await arrived();
  const player = await until(() => MapManager.curMap!.otherPlayerList[0]);
  expect(player.data).toMatchObject({ handler: String(stranger) });
  expect((player.data as VoHero).getMulWeaponKeys()).toEqual([3]);
});

test('world positions are map pixels in a window of any size', async () => {
  enter(HOME);
  await arrived();
  const { width, height } = windowSize;
  /** In whole pixels from the window's corner. */
  const distance = (): number => {
    // This is where the map's origin lies in the window. A shift below one pixel, say 0.6, counts
    // as 0.
    const { x, y } = toWorld(MapManager.curMap!.getContainer(), { x: 0, y: 0 });
    return Math.floor(Math.hypot(x, y));
  };
  windowSize.fit(390, 844);
  await pass(0.1);
  expect([windowSize.height > height, distance()]).toEqual([true, 0]);
  windowSize.fit(width, height);
  await pass(0.1);
  expect(distance()).toBe(0);
});

test('scenes that wait are entered in turn; who enters one anew is where he was', async () => {
  // Both wait behind scene 4. The hero passes through 3 and ends in HOME, at the 2200 given here.
  MapManager.enterMapQueue.push([0, 3, { x: 2100, y: 1900 }], [0, HOME, { x: 2200, y: 1900 }]);
  enter(4);
  await until(() => MapManager.curMapId === HOME && MapManager.curMap!.mainPlayer);
  appear(MONSTER + 1);
  await until(() => monsters().length);
  const before = MapManager.curMap!;
  // A new map object takes the place of this one. The hero keeps his position, but the monsters
  // are dropped until the server tells of them again.
  before.reconnect();
  const { position } = await until(() => MapManager.curMap!.mainPlayer);
  expect([position, monsters(), MapManager.curMap === before]).toEqual([{ x: 2200, y: 1900 }, [], false]);
});
