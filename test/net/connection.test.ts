/*
 * Plays the game's own socket, login and reconnect code against a demo server in the same process,
 * with ada as the player. Timers and dates are faked, while network events still need real turns
 * of the event loop, so the tests alternate between pass() for the clock and until() for the
 * network. enter() takes the client from the server's HTTP answer to a player on the server, and
 * what happens afterwards is read from the views, the counted events and the server's accounts.
 * The stubbed controllers and the view list outlive a single test; the server and the socket do
 * not.
 */
import { setImmediate as nextTurn } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { gameProto } from '#proto';
import type { Player } from '../../demo/server/hero/Player';
import { type RunningServer, startServer } from '../../demo/server/startServer';
import { transfer } from '../../demo/server/systems/Default0';
import { misc15 } from '../../demo/server/systems/Misc15';
import { App } from '../../src/App';
import { AppConfig } from '../../src/AppConfig';
import { GameEvent } from '../../src/config/GameEvent';
import { ViewId } from '../../src/config/ViewConst';
import { framework } from '../../src/framework/Framework';
import { Logger } from '../../src/framework/log/Logger';
import { Default0, receiveDefault } from '../../src/game/net/protocol/Default0';
import { Login255, receiveLogin } from '../../src/game/net/protocol/Login255';
import { MessageHandler } from '../../src/game/net/protocol/MessageHandler';
import { receiving } from '../../src/game/net/protocol/protocols';
import { CloseFlag } from '../../src/game/net/socket/CloseFlag';
import { Socket } from '../../src/game/net/socket/Socket';
import { ReadyState, type WebSocketType } from '../../src/game/net/socket/WebSocketType';
import { EventManager } from '../../src/manager/event/EventManager';
import { ReconnectManager } from '../../src/manager/net/ReconnectManager';
import { TimeManager } from '../../src/manager/TimeManager';
import { RawClient } from './RawClient';

Logger.enable = false;
vi.spyOn(console, 'log').mockImplementation(() => {});
// Node's socket class takes the place of a browser's, and it must be set before enter() starts a
// connection.
Socket.WebSocket = WebSocket as unknown as WebSocketType;

const views: unknown[] = [];
const player = {
  accountId: 0,
  actors: [] as { id: number }[],
  userInfo: { isBan: false },
  // The newest actor goes to the front, so actors[0] is the one from the latest login even though
  // this object is shared by the tests.
  addActor: (actor: { id: number }) => player.actors.unshift(actor),
  heroInfo: { getMainHero: () => null },
};
App.register({
  MessageTipManager: () => ({ showTip() {} }),
  Socket: () => Socket.getInstance(),
  EventManager: () => EventManager.getInstance(),
  TimeManager: () => TimeManager.getInstance(),
  UserController: () => player as never,
  SdkManger: () => ({ getChannelInfo: () => '{}', report: () => {} }) as never,
  // Showing a view only notes its id in views, which is how the tests see that the player was told
  // he is offline.
  ViewManager: () => ({ show: (id: string) => views.push(id), closeByUri: () => {}, closeAll: () => {} }) as never,
  LayerManager: () => ({ getTipsLayer: () => null }) as never,
});

let server: RunningServer;
/** What the game does when the server sends it elsewhere. */
let orders: (order: gameProto.s_start_transmit_5) => void = () => {};
receiving.add({ Default0: receiveDefault, Login255: receiveLogin });
// The arrow looks up orders when a message arrives, so a test can put its own function there after
// this registration.
receiving.add({ Default0: () => ({ s_start_transmit_5: (order) => orders(order) }) });

/** Network events take real turns of the event loop, but no time on the clock. */
async function until(isTrue: () => unknown): Promise<void> {
  // The limit counts turns, not milliseconds: with a faked clock a time limit would not run out by
  // itself.
  for (let turn = 0; turn < 20_000; turn++) {
    if (isTrue()) return;
    await nextTurn();
  }
  // The condition's source text goes into the message, which shows which wait has failed.
  throw new Error(`It never came to this: ${isTrue}`);
}

/** Lets the clock run, as frames do. */
function pass(milliseconds: number): void {
  // Timers that are due fire first, then the framework gets a single update for the whole span,
  // whether it is a second or a minute.
  vi.advanceTimersByTime(milliseconds);
  framework.timer._update();
}

const headers = { authorization: '' };
const ask = async (path: string): Promise<Record<string, unknown>> =>
  (await fetch(server.apiUrl + path, { headers })).json();
/**
 * The assertion only quiets the type checker. Between two connections there may be no client, so
 * callers that wait use ?. on the result.
 */
const clientOf = (account: string) => server.accounts.find(account)!.client!;

/** From the back end to the first data of the hero, as the game does it. */
async function enter(account: string): Promise<void> {
  AppConfig.openId = account;
  // The server's answer fills in loginHost and loginPort, so it must come before setServer reads
  // them.
  AppConfig.initServerParams(await ask(`/getserverinfo?user=${account}&index=1`));
  App.Socket.setServer(AppConfig.loginHost, AppConfig.loginPort);
  App.Socket.setDoClose(CloseFlag.Default);
  App.Socket.setAutoReconnection(true);
  App.Socket.start();
  await until(() => clientOf(account)?.player);
}

beforeEach(async () => {
  // setImmediate is left out of this list on purpose: until() lives on it and would hang if it
  // were faked too.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'] });
  server = await startServer();
  await ask('/login?uid=ada');
  new MessageHandler().initializeHandlers();
  ReconnectManager.instance.init();
  // The server object serves as the listeners' target, so one targetOff(server) removes them
  // together. This one creates the role at once instead of waiting for a player to fill in the
  // view.
  App.EventManager.on(GameEvent.SHOW_CREATE_VIEW, () => Login255.sendCreateRole('L', 1, 1, 1), server);
  App.EventManager.on(
    GameEvent.LOGIN_SUCCESS,
    () => {
      const { id } = player.actors[0]!;
      Default0.sendPreLogin(id);
      Default0.sendActorLogin(player.accountId, id);
    },
    server,
  );
});

afterEach(async () => {
  // Listeners and the reconnect manager go before the socket, so that its closing is not taken for
  // a lost connection. Real timers return last, after the server has stopped.
  App.EventManager.targetOff(server);
  ReconnectManager.instance.destroy();
  App.Socket.destroy();
  views.length = 0;
  await server.stop();
  vi.useRealTimers();
});

test('a player logs in, loses the connection, comes back with what was asked meanwhile, and gives up at last', async () => {
  const asked: number[] = [];
  type Answer = (player: Player, request: gameProto.c_game_setting_1) => void;
  const answers = misc15.answers as { c_game_setting_1: Answer };
  answers.c_game_setting_1 = (_, { setting }) => asked.push(setting[0]!);
  const counts = { SOCKET_HEARTBEAT_TIMEOUT: 0, SOCKET_ONERROR: 0, RECONNECT_START: 0 };
  for (const name of Object.keys(counts) as (keyof typeof counts)[])
    App.EventManager.on(GameEvent[name], () => counts[name]++, server);
  const loseConnection = async (): Promise<void> => {
    // The old count is kept before the cut, so a second loss waits for a new start and is not
    // satisfied by the first one.
    const { RECONNECT_START } = counts;
    clientOf('ada').socket.terminate();
    await until(() => counts.RECONNECT_START > RECONNECT_START);
  };

  await enter('ada');
  expect(clientOf('ada').player?.actor.name).toBe('L');
  // One minute has to raise the event 1 + 13 + 1 = 15 times. The comparison is exact, so one too
  // many fails as well.
  const [firstBeat, pings, beat] = [1, 13, 1];
  pass(60_000);
  await until(() => counts.SOCKET_HEARTBEAT_TIMEOUT === firstBeat + pings + beat);

  await loseConnection();
  // These are sent while the connection is down. They have to wait in the socket and arrive in the
  // same order once it is back, leaving nothing pending.
  for (const first of [1, 2, 3])
    App.Socket.sendBinaryMessage(new gameProto.c_game_setting_1({ setting: Uint8Array.of(first) }));
  pass(1000);
  await until(() => asked.length === 3);
  expect(asked).toEqual([1, 2, 3]);
  expect(App.Socket.getPendingMessageCount()).toBe(0);

  App.Socket.setServer(AppConfig.loginHost, 1); // nobody listens there
  await loseConnection();
  // Each round takes 1000 + 4000 ms, so 36 attempts fill three minutes. The error needs real turns
  // to arrive and is awaited before the clock goes on. The offline view may appear only after the
  // last round.
  for (let attempt = 1; attempt <= 36; attempt++) {
    expect(views).toEqual([]);
    pass(1000);
    await until(() => counts.SOCKET_ONERROR === attempt);
    pass(4000);
  }
  expect(views).toEqual([ViewId.OffLineUI]);
  // Another minute must not bring a 37th attempt.
  pass(60_000);
  expect(counts.SOCKET_ONERROR).toBe(36);
});

test('a login elsewhere ends the connection for good', async () => {
  await enter('ada');
  // Read before the next request, which hands out a new token and makes this one stale.
  const before = server.accounts.find('ada')!.token;
  const { SPVerify: token } = (await ask('/getserverinfo?user=ada&index=1')) as { SPVerify: string };
  const login = (pwd: string): Uint8Array =>
    gameProto.c_check_password_1.encode({ name: 'ada', pwd, select_srv: 1 }).finish();

  const thief = await RawClient.connect(server.port);
  thief.say(255, 1, login(before));
  // The stale token gets its sender disconnected, while the player in the game notices nothing:
  // views is still empty.
  await until(() => thief.isClosed);
  expect([thief.heard, views]).toEqual([['255_1', '255_10'], []]);

  const other = await RawClient.connect(server.port);
  other.say(255, 1, login(token));
  await until(() => views.length && other.heard.length === 2);
  expect([other.heard, views]).toEqual([['255_1', '255_2'], [ViewId.OffLineUI]]);
  // A minute would be long enough for several attempts, so a socket still at None shows that the
  // client does not try to reconnect.
  pass(60_000);
  expect(App.Socket.getSocketState()).toBe(ReadyState.None);
});

test('a hero moves to the cross server and back', async () => {
  // Flag and address are set before the kick, because the connection that ends through it is
  // followed by one to the new address.
  const move = (flag: CloseFlag, port: number): void => {
    App.Socket.setDoClose(flag);
    App.Socket.setServer('127.0.0.1', port);
    Default0.sendKickSelf();
  };
  const connect = (): boolean => {
    App.Socket.start();
    return true;
  };
  App.register({ CrossController: () => ({ initCrossSrvData: connect, initCrossSrvToCommonData: connect }) });
  // A port in the order leads to the cross server; 0 means the way home, to the login port.
  orders = ({ port }) =>
    port ? move(CloseFlag.ToCrossServer, port) : move(CloseFlag.CrossToDefaultServer, AppConfig.loginPort);

  await enter('ada');
  for (const place of [server.cross, server.home]) {
    transfer(clientOf('ada').player!);
    // Both halves are needed: the client must be on the right server and its player must have
    // arrived there.
    await until(() => clientOf('ada')?.server === place && clientOf('ada').player);
  }
});
