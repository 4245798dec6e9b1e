/*
 * Drives the real socket and reconnect manager through lost connections, with fake timers, a
 * scripted WebSocket and stubbed managers. Each test ends, fails or opens the newest entry of
 * `TestLine.all`, lets time pass, then counts lines opened, reconnect starts and offline views.
 * The event manager is shared by all tests, so the setup's listener has to be taken off again,
 * while the socket is made anew for each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { EventManager } from '../../../manager/event/EventManager';
import { ReconnectManager } from '../../../manager/net/ReconnectManager';
import { Socket } from './Socket';
import { TestLine } from './testLine';

const view = { show: vi.fn(), closeByUri: vi.fn() };
const starts = vi.fn();
const events = EventManager.getInstance();
let socket: Socket;

Socket.WebSocket = TestLine;
App.register({
  MessageTipManager: () => ({ showTip() {} }),
  Socket: () => Socket.getInstance(),
  EventManager: () => events,
  TimeManager: () => ({ stopSecondTimer() {} }) as never,
  ViewManager: () => view as never,
  SdkManger: () => ({ getChannelInfo: () => '{}' }) as never,
});

/** The game's frames go on, a few a second. */
function pass(seconds: number): void {
  // Timers fire before the frame of the same step, and one big jump would run them all before a
  // single frame. `pass(0.75)` makes three steps.
  for (let frame = 0; frame < seconds * 4; frame++) {
    vi.advanceTimersByTime(250);
    framework.execute();
  }
}

beforeEach(() => {
  Logger.enable = false;
  vi.useFakeTimers();
  vi.clearAllMocks();
  TestLine.all.length = 0;
  framework.execute();
  socket = Socket.getInstance();
  ReconnectManager.instance.init();
  events.addEventListener(GameEvent.RECONNECT_START, starts, starts);
  socket.setServer('127.0.0.1', 8001);
  socket.setAutoReconnection(true);
  socket.start();
  TestLine.last.connect();
  // Opening the first line may already have closed the view, and only calls after a reconnect
  // should count.
  view.closeByUri.mockClear();
});
afterEach(() => {
  ReconnectManager.instance.destroy();
  // `starts` was registered as its own target, so it serves as the key here.
  events.targetOff(starts);
  socket.destroy();
});

test('a lost connection comes back after a second', () => {
  TestLine.last.end();
  pass(0.75);
  expect(TestLine.all).toHaveLength(1);
  // Now 1.25 s after the loss, past the one-second gap.
  pass(0.5);
  TestLine.last.connect();
  pass(60);
  expect([TestLine.all.length, starts.mock.calls.length]).toEqual([2, 1]);
  expect(view.closeByUri).toHaveBeenCalledWith(ViewId.OffLineUI);
});

test('after 36 tries in three minutes the player is asked to restart', () => {
  TestLine.last.end();
  for (let second = 0; second < 178; second++) {
    pass(1);
    // State 0 is still connecting, so a line that has already failed isn't failed twice.
    if (TestLine.last.readyState === 0) TestLine.last.fail();
  }
  // The first connection plus 36 tries makes 37 lines.
  expect([TestLine.all.length, starts.mock.calls.length]).toEqual([37, 36]);
  expect(view.show).not.toHaveBeenCalled();
  pass(3);
  expect(view.show.mock.calls).toEqual([[ViewId.OffLineUI, {}]]);
  pass(60);
  expect([TestLine.all.length, socket.getAutoReconnection()]).toEqual([37, false]);
});

test.each([
  { away: 200, answered: false, closed: true, tries: 0, offline: 1 },
  { away: 60, answered: false, closed: true, tries: 1, offline: 0 },
  { away: 60, answered: true, closed: false, tries: 0, offline: 0 },
  { away: 60, answered: false, closed: false, tries: 1, offline: 0 },
])('back after $away s, closed: $closed, answered: $answered', ({ away, answered, closed, tries, offline }) => {
  events.emit(GameEvent.APP_PAUSE);
  if (closed) TestLine.last.end();
  pass(away);
  // Only starts after the return count, but the line total below also rules out tries made while
  // away.
  starts.mockClear();
  events.emit(GameEvent.APP_RESUME);
  // Despite its name, the event with 1 stands for an answer here: that row expects no new try.
  if (answered) events.emit(GameEvent.SOCKET_HEARTBEAT_TIMEOUT, 1);
  pass(3);
  expect([starts.mock.calls.length, view.show.mock.calls.length]).toEqual([tries, offline]);
  expect(TestLine.all).toHaveLength(1 + tries);
});

test('who returns and loses the connection then sees that the game waits for it', () => {
  const hideWaiting = vi.fn();
  App.gameScene = { showWaiting() {}, hideWaiting } as never;
  events.emit(GameEvent.APP_PAUSE);
  events.emit(GameEvent.APP_RESUME);
  TestLine.last.end();
  pass(4);
  // The return alone mustn't hide the waiting sign while the line is down.
  expect(hideWaiting).not.toHaveBeenCalled();
  TestLine.last.connect();
  expect(hideWaiting).toHaveBeenCalledOnce();
  App.gameScene = null;
});
