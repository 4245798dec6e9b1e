import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../src/config/newCfg/core/CFGGlobalDefine';
import { MAIN_TYPE } from '../src/config/SceneType';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { MainUIControler } from '../src/game/modules/main/view/MainUIControler';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { SystemManager } from '../src/manager/SystemManager';
import { registerManagers } from '../src/registerManagers';
import { pass, until } from './boot';

const { ActorDataType, EntityState } = gameProto.enum_def;
const HERO = 1;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T> = {} as Fields<T>,
): void {
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}
const change = (vals: Readonly<Partial<Record<Prop, number>>>): void =>
  tell(gameProto.s_actor_map_data_change_2, { vals });

registerManagers();
const show = vi.spyOn(App.ViewManager, 'show');
const send = vi.spyOn(App.Socket, 'sendBinaryMessage');

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // nobody talks by chance
  host.source = new DiskSource('assets');
  SystemManager.instance.startup();
  void showWorld(2, 0);
  await until(() => MainUIControler.instance?.isEnterGameFinish && MapManager.curMap?.mainPlayer, 20);
  await pass(1);
}, 30_000);

beforeEach(() => {
  for (const door of [show, send]) door.mockReset().mockReturnValue();
});
afterEach(() => change({ [Prop.CREATURE_HP]: 5000, [Prop.CREATURE_STATE]: 0 }));

test('the fallen is asked how he comes back, unless he lives by then', async () => {
  vi.spyOn(CFGGlobalDefine, 'getByKey').mockReturnValue('50');
  const later = (): Promise<unknown> => {
    const end = Date.now() + 150;
    return until(() => Date.now() > end);
  };
  const ask = (): void => tell(gameProto.s_open_relive_dialog_7, { killer_name: '史莱姆', live_time: 10, type: 1 });
  ask();
  tell(gameProto.s_close_relive_dialog_8);
  await later();
  expect(show).not.toHaveBeenCalled();
  ask();
  await later();
  expect(show.mock.calls).toEqual([
    [ViewId.RELIVE_VIEW, { killerName: '史莱姆', autoReliveTime: 10, killerType: 1 }, true],
  ]);
});

test('he dies once, and in the fight against a guild boss comes back at once', () => {
  const scene = vi.spyOn(MapManager.curMap!, 'sceneType', 'get').mockReturnValue(MAIN_TYPE.guildBoss);
  const die = (): void => change({ [Prop.CREATURE_HP]: 0, [Prop.CREATURE_STATE]: 2 ** EntityState.esStateDeath });
  die();
  die();
  expect(MapManager.curMap!.mainPlayer!.isDie()).toBe(true);
  expect(send.mock.calls).toEqual([[new gameProto.c_apply_relive_1({ type: 3 })]]);
  change({ [Prop.CREATURE_HP]: 100, [Prop.CREATURE_STATE]: 0 });
  expect(MapManager.curMap!.mainPlayer!.isDie()).toBe(false);
  die();
  expect(send).toHaveBeenCalledTimes(2);
  scene.mockRestore();
});

test("what was asked for while there was no hero goes out, also if the channel's record can't be read", () => {
  const tracking = vi.spyOn(App.SdkManger, 'getTrackingInfo').mockReturnValue('<html>');
  vi.spyOn(console, 'error').mockReturnValueOnce();
  const requests = [new gameProto.c_friend_list_5(), new gameProto.c_guild_list_1()];
  const flush = vi.spyOn(App.Socket, 'flushPendingMessages').mockReturnValueOnce([...requests]);
  tell(gameProto.s_actor_init_1, {
    handle: HERO,
    name: '青岚',
    map_data: { [Prop.CREATURE_MAXHP]: 5000, [Prop.HeroId]: 1 },
  });
  expect(send.mock.calls.flat()).toEqual(requests);
  expect(App.acModel!.hp).toBe(5000);
  tracking.mockRestore();
  flush.mockRestore();
});

test.each<[what: string, type: number, rows: readonly Fields<gameProto.actor_list_data_info>[], shown: unknown[]]>([
  ['a new costume', ActorDataType.ADT_DressUpData, [{ id: 5, lv: 1 }], [ViewId.DRESSUP_GET_VIEW]],
  ['a better costume', ActorDataType.ADT_DressUpData, [{ id: 5, lv: 3 }], [ViewId.DRESSUPPREVIEW_VIEW]],
  ['a new mount', ActorDataType.ADT_RideData, [{ id: 2, lv: 1 }], [ViewId.MOUNTUP_VIEW]],
  ['a mount with blessings', ActorDataType.ADT_RideData, [{ id: 2, lv: 1, val: 2 }], []],
  ['a record of another kind', ActorDataType.ADT_MysticRecord, [{ id: 2, lv: 1 }], []],
])('%s is shown', (_, type, rows, shown) => {
  for (const row of rows)
    tell(gameProto.s_actor_list_data_change_5, { type, data: new gameProto.actor_list_data_info(row) });
  expect(show.mock.calls.map(([view]) => view)).toEqual(shown);
});

test('a finger that holds the stick steers on after a change of the map', async () => {
  show.mockRestore();
  const { touches } = stage;
  const direction = (): number[] => Object.values(HeroManager.instance.joyMoveDir).map(Math.round);
  touches.send('start', 1, 200, 200);
  touches.send('move', 1, 260, 200);
  expect(direction()).toEqual([1, 0]);
  tell(gameProto.s_actor_enter_scene_13, { sid: 3, px: 2000, py: 1900 });
  await until(() => !MapManager.isMapLoading() && MapManager.curMap?.mainPlayer, 20);
  expect(direction()).toEqual([0, 0]);
  touches.send('move', 1, 200, 260);
  expect(direction()).toEqual([0, 1]);
  touches.send('end', 1, 200, 260);
  expect(direction()).toEqual([0, 0]);
});
