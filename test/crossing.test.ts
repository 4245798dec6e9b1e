/*
 * Sends a hero of a real client between two servers in the same process, home and cross, and
 * checks what he takes with him. He crosses by teleport, loses his line there and on the way, is
 * refused, and comes home. The tests share one account and run in order: each relies on where the
 * one before has left him. What the server holds is read through its accounts, what the player
 * sees through `App`, and `until` bridges the time between them.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { THING } from '../demo/tables/items/things';
import { FERRY } from '../demo/tables/world/scenes';
import { App } from '../src/App';
import { CFG_PopupFuncEx } from '../src/config/newCfg/core/CFG_PopupFuncEx';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import { ViewId } from '../src/config/ViewConst';
import { framework } from '../src/framework/Framework';
import { CrossController } from '../src/game/control/CrossController';
import { MapManager } from '../src/game/map/MapManager';
import type { MsgBoxEx } from '../src/game/modules/msgBox/view/MsgBoxEx';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import { CloseFlag } from '../src/game/net/socket/CloseFlag';
import { PopupManager } from '../src/manager/views/PopupManager';
import { neighbours } from '../src/neighbours';
import { pass, until } from './boot';
import { isPlaying, play, startClient } from './play';

const { ActorCondition } = gameProto.enum_def;
const [TO_FERRY, HOME] = [7, 8];
const STONE = THING.strengthenStone;

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'ada');
}, 30_000);
afterAll(() => server.stop());

/**
 * Looked up at each call and not kept, since the hero changes servers and connections during the
 * tests.
 */
const player = (): Player => server.accounts.find('ada')!.client!.player!;
const place = () => {
  const { scene, lastEnd } = player().hero;
  return { scene: scene!.id, ...lastEnd };
};
/**
 * Gives a function for `until` to ask repeatedly. Between two servers the account may have no
 * client, which counts as not there yet.
 */
const isAt = (where: 'home' | 'cross') => (): unknown =>
  server.accounts.find('ada')!.client?.server === server[where] && isPlaying();
const stones = (): number => App.UserController.bagInfo.getItemNumById(STONE);
const isMet = (...kinds: number[]): boolean[] => kinds.map((type) => ConditionStd.checkMet({ type }));

test('a hero goes to the cross server, and comes home with all that he has', async () => {
  const { emAC_NeedInCross, emAC_NotInCross } = ActorCondition;
  player().gain([{ type: Prop.Item, id: STONE, count: 2 }]);
  const start = place();
  expect(isMet(emAC_NeedInCross, emAC_NotInCross)).toEqual([false, true]);

  // Every notice is due from here on, so one is open when he leaves, and others could push
  // themselves in on the way.
  const isDue = vi.spyOn(CFG_PopupFuncEx.prototype, 'isPopUp').mockReturnValue(true);
  PopupManager.instance.checkAndQueuePopups();
  await until(() => App.ViewManager.hasView(ViewId.FUNCTION_OPEN_WINDOW_VIEW));
  Misc15.sendTeleport(TO_FERRY);
  await until(() => !CrossController.showAttrChange);
  await until(isAt('cross'), 20);
  expect(PopupManager.instance.getCurrentPopupId()).toBe(0); // no notice opened on the way
  isDue.mockReturnValue(false);
  await until(() => stones() === 2);
  expect([MapManager.curMapId, place().scene]).toEqual([FERRY, FERRY]);
  expect(isMet(emAC_NeedInCross, emAC_NotInCross)).toEqual([true, false]);

  // Level and third stone are gained on the cross server, so the checks at home show that changes
  // made there are carried back.
  player().hero.change({ [Prop.CREATURE_LEVEL]: 8 });
  player().gain([{ type: Prop.Item, id: STONE, count: 1 }]);

  const { client } = player();
  const map = MapManager.curMap;
  client.socket.terminate();
  // Right after the cut the old state may still look like playing on the cross server. Only
  // another map object proves that he has entered again.
  await until(() => MapManager.curMap !== map && isAt('cross')(), 20);
  await until(() => stones() === 3);
  expect(MapManager.curMapId).toBe(FERRY);

  App.teleProtNpc(HOME);
  await until(isAt('home'), 20);
  await until(() => stones() === 3);
  expect([place(), App.acModel!.lv, App.Socket.getDoClose()]).toEqual([start, 8, CloseFlag.Default]);
  expect(isMet(emAC_NeedInCross, emAC_NotInCross)).toEqual([false, true]);
}, 60_000);

test('what opens with the servers that meet goes by the oldest of them, or by his own if he has no others', () => {
  const today = App.TimeManager.getOpenDay();
  // Tells which of four ages still pass the condition. Without neighbours only `today` does; with
  // an oldest server of `today + 5` the first three pass and `today + 6` fails.
  const openUntil = (): number[] =>
    [today, today + 1, today + 5, today + 6].filter((value) =>
      ConditionStd.checkMet({ type: ActorCondition.emAC_CrossOpen, value }),
    );
  expect(openUntil()).toEqual([today]);
  const oldest = vi.spyOn(neighbours.ElementBossMgr, 'getMaxOpenDay').mockReturnValue(today + 5);
  expect(openUntil()).toEqual([today, today + 1, today + 5]);
  oldest.mockRestore();
});

/** Each keeps the hero from the cross server. */
const obstacles: Readonly<Record<string, () => void>> = {
  // The key is the reason that the player must read in the message box, so it is compared word for
  // word.
  操作超时() {
    const { port } = server.cross;
    server.cross.port = 9; // nobody listens there
    App.teleProtNpc(TO_FERRY);
    framework.timer.scale = 10; // nobody waits so long for a test
    // The port is put back after half a second of real time, so that the next tests find the cross
    // server again.
    setTimeout(() => Object.assign(server.cross, { port }), 500);
  },
  // No order of his server stands behind it.
  选择服务器错误: () => player().send(gameProto.s_start_transmit_5, { addr: '127.0.0.1', port: server.cross.port }),
};
test.each(Object.keys(obstacles))(
  'who is kept away is home again, and told why: %s',
  async (reason) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const start = place();
    const map = MapManager.curMap;
    // The spy has no replacement, so the real method still runs; it only tells when the client
    // turns back.
    const turnBack = vi.spyOn(CrossController.instance, 'initCrossSrvToCommonData');
    obstacles[reason]!();
    await until(() => turnBack.mock.calls.length, 30);
    turnBack.mockRestore();
    framework.timer.scale = 1; // a connection takes as long as ever
    // He is rebuilt at home on a new map. Without comparing maps this could be true before he has
    // even left.
    await until(() => MapManager.curMap !== map && isAt('home')(), 30);
    const box = (await until(() => App.ViewManager.hasView(ViewId.MsgBoxEx))) as MsgBoxEx;
    expect([box.content.string, place()]).toEqual([`无法进入跨服：${reason}。<br/>您已返回本服。`, start]);
    box.close();
    await pass(0.1);
  },
  60_000,
);

test('a line that is cut on the way is taken up again', async () => {
  App.teleProtNpc(TO_FERRY);
  // Catches the connection as soon as the cross server knows whose it is, before he has arrived,
  // and cuts it there. The client has to connect again by itself and still end up at the ferry.
  const first = await until(() => [...server.cross.clients].find(({ account }) => account));
  first.socket.terminate();
  await until(isAt('cross'), 20);
  expect(place().scene).toBe(FERRY);
}, 60_000);
