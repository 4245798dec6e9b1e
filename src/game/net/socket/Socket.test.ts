/*
 * Drives the socket through a fake line that keeps what was sent and is fed with received bytes.
 * The managers around it are stubs that write into shared lists or read shared variables. Before
 * each test the lists are emptied, the clock is set back and a connection is started; the test
 * then opens the line and compares frames, request names, events or received messages. Along the
 * way this exercises the framing, the queue of waiting requests, the debugging hook and the ways a
 * connection ends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

// The client's salt comes from the clock when the code is loaded.
vi.hoisted(() => vi.useFakeTimers({ now: 0x19012345678 }));

import { gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { Logger } from '../../../framework/log/Logger';
import { Misc15 } from '../protocol/Misc15';
import { Property2 } from '../protocol/Property2';
import { request } from '../protocol/request';
import { ClientPacket } from './ClientPacket';
import { CloseFlag } from './CloseFlag';
import { Socket } from './Socket';
import { TestLine } from './testLine';

/**
 * Together with tag and length these 12 bytes make up the header of 16. `FrameCutter` looks at tag
 * and length alone, so zeros will do.
 */
const NO_CHECKS = '00'.repeat(12);
/** `s_heartbeat_10` as the server frames it, with the tick 300. */
const BEAT = `eecc0700${NO_CHECKS}000a030008ac02`;
/**
 * In hex digits: 16 bytes.
 */
const HEADER = 32;

const events: string[] = [];
const tips: string[] = [];
const received: unknown[] = [];
let hp = 100;
let socket: Socket;

// Has to be set before the first `start`, which opens a line.
Socket.WebSocket = TestLine;
App.register({
  Socket: () => Socket.getInstance(),
  EventManager: () => ({ emitEvent: (name: string) => events.push(name), emit: () => {} }) as never,
  SdkManger: () => ({ getChannelInfo: () => '{}' }) as never,
  MessageTipManager: () => ({ showTip: ({ text }: { text: string }) => tips.push(text) }) as never,
  // Reads `hp` at each call, so a test kills the hero by setting it to 0.
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: { hp } }) } }) as never,
});

beforeEach(() => {
  Logger.enable = false;
  // Emptied in place, because the stubs hold on to these very arrays.
  for (const list of [events, tips, received, TestLine.all]) list.length = 0;
  hp = 100;
  Object.assign(AppConfig, { openId: 'A', SPVerify: 'T' });
  vi.setSystemTime(0x19012345678);
  socket = Socket.getInstance();
  socket.registerMessageHandler(0, {
    getSystemId: () => 0,
    // Notes the tick, or the command id if there is none. A beat without a body therefore shows up
    // as 10.
    handleMessage: (_, id, message) => received.push(message && 'tick' in message ? message.tick : id),
  });
  socket.setServer('127.0.0.1', 8001);
  socket.start();
});
afterEach(() => socket.destroy());

/** Names of the requests among the frames that a line got. */
const ids = (line: TestLine): string[] =>
  line.sent.slice(2).map((frame) => {
    // The body begins with system id and command id: 0f0a becomes 15_10. The two entries skipped
    // above are the handshake, which has no frames.
    const body = Buffer.from(frame.slice(HEADER), 'hex');
    return `${body[0]}_${body[1]}`;
  });

test('the handshake and the first frames, byte by byte', () => {
  const line = TestLine.last.connect();
  expect(line.address).toBe('ws://127.0.0.1:8001/');
  // In the third entry the body has 0x19 = 25 bytes: 4 in front of the message and 0x15 = 21 of
  // the message. The four bytes after the length are the two checks, scrambled with the key.
  expect(line.sent).toEqual([
    '78563412', // the low half of the clock, lowest byte first
    'f53f', // check of the key 17 39 bd 9a
    'eecc1900a2f6b7c60000000000000000' + 'ff011500' + '120141' + '1a0154' + '420d31373138323932333338323936',
    'eecc0a0054aac3210000000000000000' + '00020600' + '08f8acd19101',
    'eecc0600a0c9f25a0000000000000000' + '00020200' + '0801',
  ]);
  expect(events).toEqual(['SOCKET_CONNECTING', 'SOCKET_CONNECTED']);
});

// Where a whole beat follows the damage, its 300 proves that the stream was picked up again at the
// next frame.
test.each<[string, chunks: string[], seen: unknown[]]>([
  ['a frame in two pieces, with the next one behind it', [BEAT.slice(0, 40), BEAT.slice(40) + BEAT], [300, 300]],
  ['a frame byte by byte', BEAT.match(/../g)!, [300]],
  ['bytes that belong to nothing', [`0102eeee03${BEAT}`], [300]],
  ['a body that is too short', [`eecc0300${NO_CHECKS}000a00${BEAT}`], [300]],
  ['a message that is cut', [`eecc0500${NO_CHECKS}000a030008${BEAT}`], [300]],
  ['a message that is broken', [`eecc0500${NO_CHECKS}000a010008${BEAT}`], [300]],
  ['a message without a body', [`eecc0400${NO_CHECKS}000a0000`], [10]],
  ['a message that nobody knows', [`eecc0500${NO_CHECKS}00630100ff${BEAT}`], [300]],
])('%s', (_, chunks, seen) => {
  const line = TestLine.last.connect();
  for (const chunk of chunks) line.receive(chunk);
  expect(received).toEqual(seen);
});

test('nothing that arrives does any harm', () => {
  const line = TestLine.last.connect();
  const good = Buffer.from(BEAT + BEAT, 'hex');
  let seed = 7;
  // A fixed seed gives the same rounds in every run, so a failure can be repeated. The product
  // stays below 2^53 and is exact.
  const random = (below: number): number => (seed = (seed * 48_271) % 0x7fffffff) % below;
  for (let round = 0; round < 20_000; round++) {
    // Starts at the beginning in about a third of the rounds, else somewhere inside. The outer
    // call copies, so the changes below don't reach `good`.
    const bytes = Buffer.from(good.subarray(random(3) && random(good.length)));
    for (let change = random(4); change > 0; change--) bytes[random(bytes.length)] = random(256);
    if (random(4) === 0) line.open(); // whatever waits for its rest has to be forgotten
    line.receive(bytes);
  }
  // Without a lower bound the test would also pass if nothing got through at all.
  expect(received.length).toBeGreaterThan(2_000);
  received.length = 0;
  line.connect().receive(BEAT);
  expect(received).toEqual([300]);
});

test('an old connection neither speaks nor counts', () => {
  const old = TestLine.last.connect();
  // Half a beat stays behind on the old line. It must not mix with what the new line receives.
  old.receive(BEAT.slice(0, 40));
  socket.start();
  const line = TestLine.last.connect();
  events.length = 0;
  old.end();
  old.receive(BEAT);
  old.fail();
  line.receive(BEAT);
  expect([events, received]).toEqual([[], [300]]);
  expect(ClientPacket.HEADER_CHECK_KEY).toBe(2); // login and beat; the probe goes on at its own pace
});

test('requests wait until the hero is in the game again, beats, logins, steps and blows do not', () => {
  const line = TestLine.last;
  const ask = (tpid: number): void => socket.sendBinaryMessage(new gameProto.c_teleport_4({ tpid }));
  const ordered = (): unknown[] => socket.flushPendingMessages().map((message) => (message as { tpid: number }).tpid);
  for (let id = 0; id <= 100; id++) ask(id);
  // 101 requests were made and the first, 0, is gone: the queue holds 100 and gives up the oldest.
  expect(ordered()).toEqual(Array.from({ length: 100 }, (_, i) => i + 1));

  ask(1);
  line.open();
  ask(2); // the handshake isn't over
  expect(socket.sendHeartBeat(5)).toBe(false);
  // None of these may join the queue; the count of 3 below shows that they were dropped.
  for (const type of [gameProto.c_client_kick_self_5, gameProto.c_actor_move_1, gameProto.c_start_use_skill_2])
    socket.sendBinaryMessage(new type());
  // The server's salt, which ends the handshake.
  line.receive('01000000');
  ask(3); // the hero isn't there yet
  // Keeps the two handshake entries, so that what follows is the queue alone.
  line.sent.length = 2;
  expect(socket.getPendingMessageCount()).toBe(3);
  socket.registerMessageHandler(2, new Property2());
  // System 2, command 1, with an empty message: after it the three requests leave in the order in
  // which they were made.
  line.receive(`eecc0400${NO_CHECKS}02010000`);
  expect(line.sent.slice(2).map((frame) => frame.slice(HEADER))).toEqual([1, 2, 3].map((id) => `0f040200080${id}`));
  expect(socket.getPendingMessageCount()).toBe(0);
});

test('the dead may only move, speak and revive; the game still learns what they have', async () => {
  const line = TestLine.last.connect();
  socket.flushPendingMessages();
  line.sent.length = 2;
  hp = 0;
  // Null comes at once, since nothing left. Were it to wait, the test would hang, because nobody
  // moves the fake clock.
  expect(await request(() => Misc15.sendTeleport(1), 's_teleport_11')).toBeNull();
  socket.sendBinaryMessage(new gameProto.c_start_use_skill_2());
  socket.sendBinaryMessage(new gameProto.c_actor_move_1());
  socket.sendBinaryMessage(new gameProto.c_skill_lv_up_101());
  socket.sendBinaryMessage(new gameProto.c_get_bag_items_1(), { byItself: true });
  Misc15.sendMinimap(2); // the map asks by itself
  // The three tips belong to the teleport, the blow and the skill upgrade; the step and the two
  // requests marked as the game's own went through.
  expect([ids(line), tips]).toEqual([
    ['1_1', '10_1', '15_10'],
    ['死亡状态下无法操作', '死亡状态下无法操作', '死亡状态下无法操作'],
  ]);
});

test('what no frame can hold is not sent, and harms no other message', () => {
  const line = TestLine.last.connect();
  socket.flushPendingMessages();
  line.sent.length = 2;
  // With at least one byte of tag, three of length and four of body header this makes 65,537
  // bytes, two more than the length field can say.
  socket.sendBinaryMessage(new gameProto.c_game_setting_1({ setting: new Uint8Array(65_529) }));
  // Values of the wrong types. Should encoding fail halfway, `ClientPacket` has already let go of
  // its writer, and the teleport behind it gets a new one.
  socket.sendBinaryMessage(new gameProto.c_use_bag_item_2({ items: [{ series: { time: 'x' as never } }, 5 as never] }));
  socket.sendBinaryMessage(new gameProto.c_teleport_4({ tpid: 3 }));
  expect(line.sent.slice(2).at(-1)!.slice(HEADER)).toBe('0f0402000803');
  expect(ids(line)).not.toContain('15_1');
});

test('a debugging tool sees every message but no secret, and may fail', () => {
  // Throws at every call, yet the beat has to arrive all the same.
  const tool = vi.fn(() => {
    throw new Error('tool');
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('sendProtoMsg', tool);
  TestLine.last.connect().receive(BEAT);
  vi.unstubAllGlobals();
  const calls = tool.mock.calls as unknown[][];
  // The login comes first, and its password is masked.
  expect(calls[0]).toEqual(['send', 255, expect.stringContaining('"pwd":"***"'), 'c_check_password_1']);
  expect(calls.at(-1)).toEqual(['recv', 0, expect.stringContaining('"tick":300'), 's_heartbeat_10']);
  expect(received).toEqual([300]);
});

test('how a connection ends', () => {
  let isUnderway = false;
  // Keeps the contract of `ServerSwitch`: the first call opens the new connection and answers
  // true, later ones answer false.
  const depart = (): boolean => {
    if (isUnderway) return false;
    isUnderway = true;
    socket.start();
    return true;
  };
  const serverSwitch = { initCrossSrvData: vi.fn(depart), initCrossSrvToCommonData: vi.fn(depart) };
  App.register({ CrossController: () => serverSwitch });
  const during = (action: () => void): string[] => {
    events.length = 0;
    action();
    return [...events];
  };
  expect(during(() => TestLine.last.connect().fail())).toEqual([...['SOCKET_CONNECTED', 'SOCKET_ONERROR']]);
  socket.start();
  TestLine.last.connect();
  expect(during(() => socket.closeSocket())).toEqual(['SOCKET_ONCLOSE']);
  // The line's own end is reported as well, after `closeSocket` has already been.
  expect(during(() => TestLine.last.end())).toEqual(['SOCKET_ONCLOSE']);

  socket.start();
  socket.setDoClose(CloseFlag.ToCrossServer);
  const lines = TestLine.all.length;
  // The switch takes the place of the close event: its `start` brings the second event here.
  expect(during(() => TestLine.last.connect().end())).toEqual(['SOCKET_CONNECTED', 'SOCKET_CONNECTING']);
  expect([serverSwitch.initCrossSrvData.mock.calls.length, TestLine.all.length]).toEqual([1, lines + 1]);
  // The player is on his way by now, so the switch answers false and the loss counts as an
  // ordinary one.
  expect(during(() => TestLine.last.connect().end())).toEqual(['SOCKET_CONNECTED', 'SOCKET_ONCLOSE']);
  expect(socket.getDoClose()).toBe(CloseFlag.ToCrossServer);

  // A deliberate stop raises no event, and it turns reconnecting off.
  expect(during(() => socket.StopAndDisconnectSocket())).toEqual([]);
  expect([socket.getSocketState(), socket.getAutoReconnection()]).toEqual([-1, false]);
});

test.each([
  ['127.0.0.1', 0, 'ws://127.0.0.1'],
  ['wss://play.example/game', 8001, 'wss://play.example/game'],
  ['news.example', 8001, 'ws://news.example:8001/'],
])('%s %i', (address, port, url) => {
  socket.setServer(address, port);
  socket.start();
  expect(TestLine.last.address).toBe(url);
});

test('a phone without its certificates tries again instead of waiting for ever', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('nativeBridge', { system: 'ios' });
  const lines = TestLine.all.length;
  socket.setServer('wss://play.example', 0);
  socket.start();
  vi.unstubAllGlobals();
  // With fake timers `waitFor` moves the clock on by itself between its attempts.
  await vi.waitFor(() => expect(events.at(-1)).toBe('SOCKET_ONERROR'));
  // The error came before any line was opened.
  expect(TestLine.all).toHaveLength(lines);
});

test('a server that no longer answers loses the connection after 80 seconds', () => {
  TestLine.last.connect();
  socket.onHeartbeatResponse();
  // One millisecond before the limit and one at it, so the test fails if the 80 seconds shift
  // either way.
  vi.advanceTimersByTime(79_999);
  expect(events).not.toContain('SOCKET_ONCLOSE');
  vi.advanceTimersByTime(1);
  expect(events).toContain('SOCKET_ONCLOSE');
});
