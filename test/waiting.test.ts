/*
 * Checks what happens to requests while their answer is still pending, with a real client and
 * server in one process. Impatient fingers must not buy twice, and a request lost with its
 * connection must be made again after the client has returned. The tests act on the client and
 * read the result from the player's data on the server.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { propertyOf } from '../demo/server/hero/body';
import { MOUNTS } from '../demo/server/hero/companions';
import { finish, goalOf, isAwarded } from '../demo/server/hero/deeds';
import type { Player } from '../demo/server/hero/Player';
import { rowOf } from '../demo/server/hero/records';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { jump } from '../demo/server/systems/Task8';
import { quests } from '../demo/tables/adventure/story';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { toWorld } from '../src/engine/node/space';
import { MountPage } from '../src/game/modules/mount/view/MountPage';
import { NewTalentView } from '../src/game/modules/talent/view/NewTalentView';
import { Achieve6 } from '../src/game/net/protocol/Achieve6';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

const { ActorDataType } = gameProto.enum_def;

let server: RunningServer;
/**
 * Looked up anew at each call and not kept, because the player hangs on the client that is
 * connected at the moment.
 */
const player = (): Player => server.accounts.find('eve')!.client!.player!;
beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'eve');
  PopupManager.instance.destroy(false);
}, 60_000);
afterAll(() => server.stop());

test('whoever holds the button gets one star, and so does whoever taps twice', async () => {
  const MOUNT = 1;
  const stars = (): number => rowOf(player().actor, ActorDataType.ADT_RideData, MOUNT)?.lv ?? 0;
  // Enough for twenty times the first price, so that a second star would not fail for lack of
  // material.
  for (let i = 0; i < 20; i++) player().gain(MOUNTS.get(MOUNT)!.star_consume);
  // Closes everything and opens the page afresh, so that each part of the test starts with a new
  // button.
  const button = async (): Promise<Node> => {
    App.ViewManager.closeAll();
    const { TipsCom } = await open(ViewId.MOUNT_VIEW, [MOUNT], MountPage);
    return TipsCom.action.btn.node;
  };
  const { x, y } = toWorld(await button(), { x: 0, y: 0 });
  stage.touches.send('start', 1, x, y);
  // The finger rests on the button for a full second of real time, long enough for a repeated tap
  // to show, and still only one star may come.
  const end = Date.now() + 1000;
  await until(() => Date.now() > end);
  stage.touches.send('end', 1, x, y);
  await until(() => stars() > 0);
  // Time for a second star to arrive, if one had been bought by mistake; without it the check
  // could come too early.
  await pass(0.5);
  expect(stars()).toBe(1);

  const again = await button();
  tap(again);
  tap(again);
  await until(() => stars() > 1);
  await pass(0.5);
  expect(stars()).toBe(2);

  // The same for talents: from level 1, two taps lead to level 2 and not to 3.
  player().hero.change({ [Prop.TalentLv]: 1, [Prop.AbyssMoney]: 1000 });
  App.ViewManager.closeAll();
  const { upBtn } = await open(ViewId.TALENT_VIEW, [0], NewTalentView);
  tap(upBtn.node);
  tap(upBtn.node);
  await pass(0.5);
  expect(propertyOf(player().actor, Prop.TalentLv)).toBe(2);
});

test('a reward of the story that was asked for when the connection broke is asked for again', async () => {
  App.ViewManager.closeAll();
  const quest = quests.find(({ autoCommit }) => autoCommit)!;
  // Taken before the connection breaks, so that the checks below read the same actor after the
  // return.
  const { actor } = player();
  const ask = Achieve6.getAchieveAward;
  // Only the first request is treated like this: the socket is cut before it is sent, so it cannot
  // arrive. Later ones take the normal way, and `ask` was kept beforehand so that the mock does
  // not call itself.
  const asked = vi.spyOn(Achieve6, 'getAchieveAward').mockImplementationOnce((id) => {
    player().client.socket.terminate();
    ask(id);
  });
  jump(player(), quest.id);
  finish(actor, goalOf(quest.achieve)!);
  await until(() => asked.mock.calls.length);
  expect(isAwarded(actor, quest.achieve)).toBe(false);
  // The break must be noticed first; otherwise `isPlaying` could still be true from before, and
  // the wait for the return would end at once.
  await until(() => !App.Socket.checkConnected());
  await until(isPlaying, 20);
  await until(() => isAwarded(actor, quest.achieve));
}, 40_000);
