/*
 * Runs the forest world from the assets on disk and checks how the hero gets about: the fog and
 * the small map, the large map with its bosses, and teleports. What the client sends is caught by
 * a spy, and tell feeds it messages as if from the server. The world is loaded once, so the hero's
 * place and the fog carry over from test to test, while the recorded messages and hints are
 * cleared before each one. Teleports are timed by waiting a little longer than each step needs.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { MAIN_TYPE } from '../src/config/SceneType';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { Skeleton } from '../src/engine/components/Skeleton';
import { DiskSource } from '../src/engine/host/DiskSource';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { canTransfer } from '../src/game/modules/map/model/transfer';
import { bossBtnCell } from '../src/game/modules/map/view/bossBtnCell';
import { MiniMap } from '../src/game/modules/map/view/MiniMap';
import { MiniMapDetails } from '../src/game/modules/map/view/MiniMapDetails';
import { TransferCom } from '../src/game/modules/map/view/TransferCom';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, tapAt, until } from './boot';

const FOREST = 2;
const TOAD = 10_051;
const HOME = 33;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  // The dispatcher wants the number within its group, so an ID ending in 08 goes on as 8. Fields
  // that aren't given keep the values of the new message.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}

registerAll();
/**
 * Replaced before beforeAll starts the game, so that the messages of the startup don't go out
 * either.
 */
const send = vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation(() => {});
const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
const sent = (name: string): object[] =>
  send.mock.calls.map(([message]) => message).filter(({ constructor }) => constructor.name === name);

let hero: MyPlayer;
let corner: MiniMap;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // A fixed value makes whatever draws on chance behave the same in each run.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  host.source = new DiskSource('assets');
  SystemManager.instance.startup();
  // Not awaited: the two waits below look for what the tests really need, the hero and the small
  // map.
  void showWorld(FOREST, 0);
  hero = await until(() => MapManager.curMap?.mainPlayer);
  corner = await until(() => stage.scene?.getComponentInChildren(MiniMap));
  await pass(1);
}, 30_000);
beforeEach(() => {
  send.mockClear();
  tip.mockClear();
});

test('where the hero walks, the dark lifts from the small map, and the server keeps it', async () => {
  // Counts the cells with code 15, the same code that is set by hand at 19, 19 further down.
  const open = (): number =>
    MapManager.instance
      .getFogItemArray()
      .flat()
      .filter((code) => code === 15).length;
  const before = open();
  hero.setPosition({ x: hero.node.x, y: hero.node.y + 1200 });
  await pass(0.2);
  expect(open()).toBeGreaterThan(before);
  // What another map has opened stays open.
  MapManager.instance.setFogItem(19, 19, 15);
  corner.initMap();
  // So it does after a run in the secret realm.
  MapManager.instance.clearFogOf(MAIN_TYPE.secretRealm);
  await pass(5.2);
  // Several changes to the fog, yet a single message: they are saved together within the 5.2
  // waited.
  expect([MapManager.instance.getFogItem(19, 19), sent('c_game_setting_1').length]).toEqual([15, 1]);
});

test('the whole land shows its bosses, and a tap on it sends the hero there', async () => {
  const boss = { id: TOAD, x: 30, y: 20, relive: 0 };
  tell(gameProto.s_minimap_boss_info_8, { sid: FOREST, bosses: [boss] });
  App.ViewManager.show(ViewId.MINIMAP_DETAILS);
  const view = await until(() => App.ViewManager.hasView(ViewId.MINIMAP_DETAILS)?.node.getComponent(MiniMapDetails));
  const row = await until(() => view.node.find(`bossCell_${TOAD}`)?.getComponent(bossBtnCell));
  expect(row.isDie.active).toBe(false);
  // The point goes from the world to the small map's own coordinates and from there to the stage,
  // where the tap lands.
  const { x, y } = toWorld(view.miniMap.mapNode, view.miniMap.worldToMiniMapPos({ x: 2600, y: 2500 }));
  tapAt(x, y);
  await pass(0.3);
  expect([hero.isNavMove(), view.targetPointNode.active]).toEqual([true, true]);
  hero.stopMove(true);
  expect(view.targetPointNode.active).toBe(false);
  // The same goal as the tap's, but no mark may show: the mark belongs to taps on the map, not to
  // walking as such.
  hero.navTo({ x: 2600, y: 2500 }); // of his own accord
  await pass(0.3);
  expect([hero.isNavMove(), view.targetPointNode.active]).toEqual([true, false]);
  hero.stopMove(true);

  // Here the boss is named by mid, not id; a relive of 60 instead of 0 marks him as dead and shows
  // the time on the map.
  tell(gameProto.s_boss_state_chage_10, { sid: 0, mid: TOAD, x: 30, y: 20, relive: 60 });
  await pass(0.2);
  expect([row.isDie.active, view.miniMap.marks.find('time')?.active]).toEqual([true, true]);
  view.close();
});

test('a teleport waits until the hero has stood still, and only goes where he may', async () => {
  const bar = stage.scene!.getComponentInChildren(TransferCom)!;
  const begin = (id: number): void => App.EventManager.emitEvent(GameEvent.START_TRANSFER, id);
  begin(HOME);
  await pass(1.6);
  // The whole wait is about 3, so 1.6 of it gives 0.53; rounding to tenths makes 5 and forgives a
  // frame more or less.
  expect([bar.txtLab.string, Math.round(bar.proBar.value * 10), hero.isTransfering]).toEqual(['传送中.', 5, true]);
  hero.navTo({ x: hero.node.x + 400, y: hero.node.y });
  // 1.6 + 2 is longer than the whole wait, so a teleport that had only been hidden would have been
  // sent by now.
  await pass(2);
  expect([bar.body.active, hero.isTransfering, sent('c_teleport_4')]).toEqual([false, false, []]);
  hero.stopMove(true);

  begin(HOME);
  await pass(3.1);
  expect([sent('c_teleport_4'), hero.body!.active]).toMatchObject([[{ tpid: HOME }], false]);
  await pass(2.1); // the server has kept him here
  expect(hero.body!.active).toBe(true);

  const { x: px, y: py } = hero.position;
  // The old scene is the same one that the message of arrival names, so the hero lands on the map
  // he is already on.
  Object.assign(MapManager.instance, { oldSceneId: FOREST, oldFbId: 0 });
  begin(HOME);
  await pass(3.1);
  tell(gameProto.s_teleport_11, { tpid: HOME });
  tell(gameProto.s_actor_enter_scene_13, { sid: FOREST, fid: 0, px: px + 200, py });
  // Loading the light takes no fixed time, so the 1.3 below is counted only from when its data is
  // there.
  await until(() => hero.node.getChildByName('transfer_node3')?.getComponentInChildren(Skeleton)?.data);
  expect([hero.node.x, hero.body!.active]).toEqual([px + 200, false]);
  await pass(1.3); // then the light of his arrival has ended
  expect(hero.body!.active).toBe(true);

  send.mockClear();
  tip.mockClear();
  // An id that leads nowhere runs through the full wait, but then sends nothing, and the hero
  // stays visible.
  begin(999_999);
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  await pass(3.1);
  expect([sent('c_teleport_4'), hero.body!.active, tip.mock.calls]).toEqual([[], true, []]);
});

test('who strikes can begin no teleport, and a blow breaks it off', async () => {
  const bar = stage.scene!.getComponentInChildren(TransferCom)!;
  hero.attackIng = true;
  expect(canTransfer()).toBe(false);
  hero.attackIng = false;
  expect(canTransfer()).toBe(true);
  App.EventManager.emitEvent(GameEvent.START_TRANSFER, HOME);
  await pass(1);
  hero.attackIng = true;
  // The blow is held for a moment so that the running teleport can notice it before the flag falls
  // again.
  await pass(0.1);
  hero.attackIng = false;
  expect([bar.body.active, tip.mock.lastCall]).toEqual([false, ['传送被打断啦']]);
  // Longer than a whole teleport, which shows that the broken one doesn't go on once the blow is
  // over.
  await pass(3.1);
  expect(sent('c_teleport_4')).toEqual([]);
});
