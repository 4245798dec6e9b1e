/*
 * Runs the client without a page and brings a player into the world of a running server.
 * `startClient` comes first, once, because it registers the modules and replaces what would hold a
 * test up. After that `play` logs an account in through `start` and waits until `isPlaying` holds.
 */
import { vi } from 'vitest';
import { WebSocket } from 'ws';
import * as functions from '../demo/server/hero/functions';
import type { RunningServer } from '../demo/server/startServer';
import { CFG_PopupFuncEx } from '../src/config/newCfg/core/CFG_PopupFuncEx';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { GuideMgr } from '../src/game/modules/guide/model/GuideMgr';
import { Loading } from '../src/game/modules/login/view/Loading';
import { MainUIControler } from '../src/game/modules/main/view/MainUIControler';
import { Socket } from '../src/game/net/socket/Socket';
import type { WebSocketType } from '../src/game/net/socket/WebSocketType';
import { SystemManager } from '../src/manager/SystemManager';
import { Store } from '../src/manager/settings/Store';
import { openScene } from '../src/manager/views/openScene';
import { registerAll } from '../src/registerAll';
import { finishStory, tap, until } from './boot';

/**
 * The whole client without a page, for players who have agreed to everything, and know the whole story, all guides and all
 * notices.
 */
export function startClient(): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // nobody talks by chance
  // Connections go through the `ws` package, so the class has to be in place before anybody logs
  // in.
  Socket.WebSocket = WebSocket as unknown as WebSocketType;
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  Store.setItem('Agree', 1);
  finishStory();
  // These two belong to the server. The mocks reach it because it runs in the same process as the
  // client.
  vi.spyOn(functions, 'isOpen').mockReturnValue(true);
  vi.spyOn(functions, 'mayUse').mockReturnValue(true);
  vi.spyOn(GuideMgr.instance, 'isGuideFinished').mockReturnValue(true);
  vi.spyOn(CFG_PopupFuncEx.prototype, 'isPopUp').mockReturnValue(false);
}

/** Up to the start button. */
export async function start({ apiUrl }: RunningServer, openId: string): Promise<void> {
  // Says which server and which account the client is to use, so it must be set before the scene
  // opens. A later login replaces the whole object.
  Object.assign(globalThis, { gameParams: { apiUrl, openId, spId: 'local', appVersion: '1.0.0' } });
  await openScene('LoadingScene', 'Game');
  const login = await until(() => stage.scene?.getComponentInChildren(Loading));
  // A tap before the button is enabled would be lost.
  await until(() => !login.startBtn.disabled);
  tap(login.startBtn.node);
}

/**
 * Yields the player himself rather than true, and something falsy while the main view, the map or
 * the player is not there yet. It can therefore be polled at any time, also during a login.
 */
export const isPlaying = (): unknown =>
  MainUIControler.instance?.isEnterGameFinish && !MapManager.isMapLoading() && MapManager.curMap?.mainPlayer;

/** From the login into the world. */
export async function play(server: RunningServer, account: string): Promise<void> {
  await start(server, account);
  await until(isPlaying, 20);
}
