/*
 * Takes one client through many logins against one server and checks what stays and what goes: a
 * hero who was cut off goes on where he was, settings and notices stay with their owner, and
 * nothing of one session reaches the next. The client's managers live through all the logins, so
 * each session depends on how well the last one was cleared. There are two ways back in: `relogin`
 * passes through the login scene, while a socket terminated on the server makes the client return
 * by itself.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { misc15 } from '../demo/server/systems/Misc15';
import type { Hero } from '../demo/server/world/Hero';
import { THING } from '../demo/tables/items/things';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PopupFuncEx } from '../src/config/newCfg/core/CFG_PopupFuncEx';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { frame } from '../src/engine/node/frame';
import { stage } from '../src/engine/node/Stage';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { framework } from '../src/framework/Framework';
import { UserController } from '../src/game/control/UserController';
import { ActivityId, ActivityManager } from '../src/game/data/ActivityManager';
import { ActorDataStrategyFactory } from '../src/game/data/ActorDataStrategyFactory';
import { MapManager } from '../src/game/map/MapManager';
import { MainEntry2 } from '../src/game/modules/boot/MainEntry2';
import { BoxBagMgr } from '../src/game/modules/boxBag/model/BoxBagMgr';
import { BagType as BoxBag } from '../src/game/modules/boxBag/model/grid';
import { GodGearMgr, GodGearTipsState } from '../src/game/modules/godGear/model/GodGearMgr';
import { GuideMgr } from '../src/game/modules/guide/model/GuideMgr';
import { TaskNpc } from '../src/game/unit/npc/TaskNpc';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { Store } from '../src/manager/settings/Store';
import { PopupManager } from '../src/manager/views/PopupManager';
import { pass, until } from './boot';
import * as client from './play';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
  client.startClient();
});
afterAll(() => server.stop());

const { BagType } = gameProto.enum_def;
const STONE = THING.strengthenStone;

const me = (): UserController => UserController.getInstance();
/**
 * Looked up anew at each call, because a login or a reconnect replaces the player, and one kept
 * from before belongs to a dead line. For an account that is logged out the client is null and the
 * call throws.
 */
const playerOf = (account: string): Player => server.accounts.find(account)!.client!.player!;
const heroOf = (account: string): Hero => playerOf(account).hero;
const { isPlaying } = client;
const play = (account: string): Promise<void> => client.play(server, account);

async function relogin(account: string): Promise<void> {
  App.gameScene!.reLogin();
  // The old scene has to give way to the login before the next account can play.
  await until(() => stage.scene?.getComponentInChildren(MainEntry2));
  await play(account);
}

test('who leaves while the game still loads is back at the login at once', async () => {
  await client.start(server, 'fay');
  const scene = await until(() => App.gameScene);
  // The second call comes while the first may still be under way; it must neither break it nor
  // leave a cover over the login.
  for (let i = 0; i < 2; i++) scene.reLogin();
  await until(() => stage.scene?.getComponentInChildren(MainEntry2));
  expect(App.LayerManager.cover).toBeNull();
  await play('fay');
}, 60_000);

/** What the game puts off, it does within so many milliseconds. */
const LONGEST_WAIT = 2100;

/** All that a session could leave behind, as soon as nothing is on its way any more. */
async function remains(): Promise<object> {
  // Counts until two counts in a row agree, so it takes at least two rounds. A state that never
  // settles keeps the loop going until the time limit of the test ends it.
  for (let last = ''; ; ) {
    await new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT));
    await pass(4); // timers and assets are swept now and then
    const now = count();
    if (JSON.stringify(now) === last) return now;
    last = JSON.stringify(now);
  }
}
/** Each hero has a pet of another kind. */
const PET = /mapThing\/model\/3\d+\/3\d+/;

/**
 * A snapshot of plain strings and numbers, so that two sessions can be compared. Assets are sorted
 * because the map keeps them in the order of loading, and a path with mapThing/model/31/32 reads
 * as "pet", since the next hero's pet has other numbers.
 */
function count(): object {
  const assets = [...LoadUtils.assetInfoMap.values()];
  return {
    counts: assets.map(({ path, count }) => `${path.replace(PET, 'pet')}: ${count}`).sort(),
    // How many villagers are in sight depends on where in the village the hero arrives.
    components: frame.components.filter((component) => !(component instanceof TaskNpc)).length,
    listeners: App.EventManager.count,
    timers: `${framework.timer}`,
  };
}

test('who is cut off goes on where the server has him, also if a map was loading', async () => {
  await play('ada');
  const { userInfo, heroInfo } = me();
  expect([userInfo.name, heroInfo.mainHeroHandle, App.acModel!.lv]).toEqual(['ada', String(userInfo.id), 1]);

  const entered = vi.fn();
  // Added after the first login, so a call could only come from a reconnect, and that must not
  // count as entering the game anew. The second argument is the owner under which a listener can
  // be removed.
  App.EventManager.addEventListener(GameEvent.ENTER_GAME, entered, entered);
  const cut = async (): Promise<void> => {
    // Both are taken before the line is cut: the map to recognise the new one by, the player
    // because the stone is given to him after his socket is dead. Each cut thus adds one stone
    // that the client can only learn of by coming back.
    const [map, player] = [MapManager.curMap, playerOf('ada')];
    player.client.socket.terminate();
    player.gain([{ type: Prop.Item, id: STONE, count: 1 }]); // nobody hears of it
    await until(() => MapManager.curMap !== map && isPlaying(), 20);
  };
  const isWhereHeIs = async (): Promise<void> => {
    HeroManager.instance.stopSteering();
    await pass(0.5);
    const hero = heroOf('ada');
    await until(() => {
      const { x, y } = MapManager.curMap!.mainPlayer!.position;
      // `lastEnd` is where the server has the hero. A distance under 3 counts as the same place,
      // but only on the same map.
      return Math.hypot(x - hero.lastEnd.x, y - hero.lastEnd.y) < 3 && MapManager.curMapId === hero.scene!.id;
    });
  };
  const walk = async (): Promise<void> => {
    const { x } = heroOf('ada').lastEnd;
    HeroManager.instance.steer({ x: 1, y: 0 });
    await pass(0.5);
    // Measured on the server, so the walk counts only once the server has heard of more than 50 to
    // the right.
    await until(() => heroOf('ada').lastEnd.x > x + 50);
  };
  await walk();
  await cut();
  await isWhereHeIs();
  await walk();
  heroOf('ada').change({ [Prop.QuestId]: 59 }); // the gate is open to her
  App.teleProtNpc(2);
  // The cut has to fall into the loading. The server has already moved the hero by then, which is
  // why he must come out on map 2 and not on the old one.
  await until(() => MapManager.isMapLoading());
  await cut();
  await isWhereHeIs();
  expect(MapManager.curMapId).toBe(2);

  heroOf('ada').hurt(10_000, '史莱姆', Date.now());
  await until(() => MapManager.deathData);
  // Set after the death, so it records only the windows that the return opens.
  const shown = vi.spyOn(App.ViewManager, 'show');
  await cut(); // the login brings him back to life: nobody asks him how
  expect(MapManager.deathData).toBeNull();
  expect(shown.mock.calls.map(([view]) => view)).not.toContain(ViewId.RELIVE_VIEW);
  // Three cuts, one stone each.
  await until(() => me().getThingNumById(BagType.enBag_Other, STONE) === 3);
  expect(entered).not.toHaveBeenCalled();
}, 60_000);

test('what is written before the settings of a player have come leaves them alone, and what is changed later is kept', async () => {
  await play('bea');
  me().userInfo.playerInfoShow = 1;
  const kept = (): Uint8Array => (playerOf('bea').actor.memory.get('settings') as { bytes: Uint8Array }).bytes;
  // Logging out earlier could lose the change; this waits until the server holds the same bytes as
  // the client.
  await until(() => Buffer.compare(kept(), Store.serverSetting) === 0);
  await relogin('cleo');
  expect(me().userInfo.playerInfoShow).toBe(2);
  const answers = misc15.answers as { c_game_setting_1(player: Player, request: gameProto.c_game_setting_1): void };
  const received = vi.spyOn(answers, 'c_game_setting_1');
  const write = (): void => void (me().userInfo.priorityTarget = 1);
  // This event comes during the login, before bea's settings have arrived. The early write of 1
  // must vanish under what the server sends, which the 0 below shows, while her playerInfoShow of
  // 1 comes back in place of cleo's 2.
  App.EventManager.addEventListener(GameEvent.CREATE_ROLE_SUCCESS, write, write);
  await relogin('bea');
  App.EventManager.targetOff(write);
  await pass(0.5);
  expect([me().userInfo.playerInfoShow, me().userInfo.priorityTarget]).toEqual([1, 0]);
  // Half a byte each. What else the game writes down after a login may have changed.
  const choice = (bytes: Uint8Array, key: number): number => (bytes[256 + (key >> 1)]! >> (key % 2 ? 4 : 0)) & 15;
  const hers = received.mock.calls.filter(([{ actor }]) => actor === playerOf('bea').actor); // cleo's last ones may come late
  // Nothing sent for bea may carry the early write. `choice` reads two settings from a byte, the
  // even key in the low half: key 5 is the high half of byte 256 + 2 = 258.
  for (const [, { setting }] of hers)
    expect([choice(setting, Store.PLAYER_INFO_SHOW), choice(setting, Store.PRIORITY_TARGET)]).toEqual([1, 0]);

  // Whatever the server says next counts as well, but not before it has heard what was changed on a dead line.
  const tell = (setting: Uint8Array): void => playerOf('bea').send(gameProto.s_game_setting_3, { setting });
  // A copy from the time when playerInfoShow was 1, so sending it later must bring that 1 back
  // whatever the client holds by then.
  const first = Store.serverSetting.slice();
  me().userInfo.playerInfoShow = 2;
  tell(first);
  await until(() => me().userInfo.playerInfoShow === 1);
  const player = playerOf('bea');
  player.client.socket.terminate();
  me().userInfo.playerInfoShow = 0;
  // Neither no client, nor a client without a player, nor the old player will do: only a new
  // player means that the line is up again.
  await until(() => ![undefined, null, player].includes(server.accounts.find('bea')!.client?.player), 20);
  // The 0 chosen on the dead line must reach the server first; only then may the server's word win
  // again.
  await until(() => choice(kept(), Store.PLAYER_INFO_SHOW) === 0);
  tell(first);
  await until(() => me().userInfo.playerInfoShow === 1);
}, 60_000);

// On a busy machine something of the login before may still be on its way when the first count is taken.
let tries = 0;
test('who logs in next finds nothing of the one before', { timeout: 60_000, retry: 2 }, async () => {
  // A retry takes new names, dan2 and eve2 after dan1 and eve1, because an account that has played
  // is no beginner any more and the counts would differ.
  const [dan, eve] = [`dan${++tries}`, `eve${tries}`];
  await relogin(dan);
  const clean = await remains();
  const countLocked = (): number => BoxBagMgr.instance.getLockGridNum(BoxBag.FIGHT);
  // Taken while dan is still a beginner, so eve must find the same number. His progress then
  // unlocks some cells, which proves that there is something to clear.
  const locked = countLocked();
  playerOf(dan).hero.change({ [Prop.CREATURE_LEVEL]: 30, [Prop.AbyssLevel]: 6, [Prop.AbyssFightGridAdd]: 0 });
  const { ADT_DressUpData } = gameProto.enum_def.ActorDataType;
  playerOf(dan).send(gameProto.s_actor_list_data_3, { type: ADT_DressUpData, list: [{ id: 900, lv: 1 }] });
  const celebration: number = ActivityId.SoulCelebration;
  playerOf(dan).send(gameProto.s_activity_status_5, { acts: [{ id: celebration, status: 1 }] });
  const hasLook = (): boolean => !!ActorDataStrategyFactory.getDataByIdAndIdx(ADT_DressUpData, 900, 0);
  const isOpen = (): boolean => ActivityManager.instance.isActivityOpen(celebration);
  // All three changes must have reached the client before he leaves, or finding none of them with
  // eve would prove nothing.
  await until(() => hasLook() && App.acModel!.lv === 30 && isOpen());
  expect(countLocked()).toBeLessThan(locked);
  await relogin(eve);
  expect(server.accounts.find(dan)!.client).toBeNull();
  expect([App.acModel!.lv, me().userInfo.name, me().userInfoList.length]).toEqual([1, eve, 1]);
  expect([hasLook(), isOpen(), countLocked()]).toEqual([false, false, locked]);
  expect(await remains()).toEqual(clean);
});

test('what still waits to be told is kept for the player whom it concerns, and keeps nobody else waiting', async () => {
  const { instance: gear } = GodGearMgr;
  const tell = (): void => gear.addStateTipsData({ type: GodGearTipsState.ActiveGear, partId: 1, oldLv: 0, currLv: 1 });
  const opened = (id: string): Promise<unknown> => until(() => App.ViewManager.hasView(id));
  await play('fred');
  const openNotices = (): Promise<unknown> => {
    // Every notice counts as due just while the queue is filled. Afterwards none does, so later
    // checks add nothing by themselves.
    const isDue = vi.spyOn(CFG_PopupFuncEx.prototype, 'isPopUp').mockReturnValue(true);
    PopupManager.instance.checkAndQueuePopups();
    isDue.mockReturnValue(false);
    return opened(ViewId.FUNCTION_OPEN_WINDOW_VIEW);
  };
  // One of the three tips is shown and the others have to wait, so fred leaves with something
  // still in the queue.
  for (let i = 0; i < 3; i++) tell();
  await opened(ViewId.GOD_GEAR_STATE_TIPS);
  GuideMgr.instance.setClickRecord(1, 1, true);
  await openNotices();

  const notices = CFG_PopupFuncEx.getList().map(({ id }) => Store.FUNCTION_OPEN_WINDOW_1 + id - 1);
  // Read before the logout: the notices that count as shown to fred by now.
  const seen = notices.filter((key) => Store.getItemServer(key));
  await relogin('gina');
  const { bytes } = server.accounts.find('fred')!.actors[0]!.memory.get('settings') as { bytes: Uint8Array };
  // One bit for each key: key 10 is bit 2 of byte 1. The server must hold the same ones as before,
  // so the logout has marked none of the waiting notices as seen.
  expect(notices.filter((key) => (bytes[key >> 3]! >> (key % 8)) & 1)).toEqual(seen);
  expect(GuideMgr.instance.getClickRecord(1, 1)).toBe(false);
  // The tips that fred left behind must not block the queue for gina's own.
  tell();
  await opened(ViewId.GOD_GEAR_STATE_TIPS);

  await openNotices();
  playerOf('gina').send(gameProto.s_actor_be_kicked_8);
  await opened(ViewId.OffLineUI);
  // Gives the notices that still wait the time to come up, which they must not do now.
  await pass(1);
  expect([...App.ViewManager.views.keys()]).toEqual([ViewId.OffLineUI]); // no other notice hides this one
}, 60_000);
