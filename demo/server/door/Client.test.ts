/*
 * Drives Client and FrameReader without a network. A Line plays both the socket and the turns of a
 * connection: receive hands bytes to the server, ask lets it work through what waits, and sent
 * keeps what comes back. The tests cover spoiled frames, the end of a connection, limits on unread
 * data, and how frames are put together and counted.
 */
import { EventEmitter } from 'node:events';
import { expect, test, vi } from 'vitest';
import { connectionKey } from '../../../src/game/net/socket/connectionKey';
import { ReadyState } from '../../../src/game/net/socket/WebSocketType';
import { bodyOf, frameOf, framesIn, proofOf } from '../../../test/net/RawClient';
import { Accounts } from '../accounts/Accounts';
import { default0 } from '../systems/Default0';
import { Client } from './Client';
import { FrameReader } from './FrameReader';
import { GameServer } from './GameServer';
import { Guest } from './Turns';

vi.spyOn(console, 'warn').mockImplementation(() => {});

const CASES = 10_000;

/** Always the same numbers, so that a failure comes again. */
let seed = 1;
/**
 * Math.imul and >>> 0 keep the seed within 32 unsigned bits, so the result runs from 0 to below -
 * 1. All callers share the seed: one more call changes every number after it.
 */
function random(below: number): number {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
  return Math.floor((seed / 2 ** 32) * below);
}
const noise = (size: number): Buffer => Buffer.from(Array.from({ length: size }, () => random(256)));

/** The same bytes in pieces of any size, as a network delivers them. */
function* pieces(bytes: Buffer): Generator<Buffer> {
  for (let at = 0; at < bytes.length; ) {
    const end = at + 1 + random(60);
    yield bytes.subarray(at, end);
    at = end;
  }
}

/** The server's end of a connection without a network. */
class Line extends EventEmitter {
  readonly OPEN = ReadyState.Open;
  readonly CLOSED = ReadyState.Closed;
  readyState = ReadyState.Open;
  bufferedAmount = 0;
  readonly sent: Buffer[] = [];
  send(data: Uint8Array): void {
    this.sent.push(Buffer.from(data));
  }
  close(): void {
    this.terminate();
  }
  /**
   * Listeners of 'close' run before this returns, so tests can look at the server's clients right
   * afterwards.
   */
  terminate(): void {
    this.readyState = ReadyState.Closed;
    this.emit('close');
  }
  receive(data: Uint8Array): void {
    this.emit('message', data, true);
  }

  /** How much was told. */
  get told(): number {
    // The first packet belongs to the handshake and holds no frames. A later one may hold several,
    // so frames are counted, not packets.
    return this.sent.slice(1).flatMap((packet) => [...framesIn(packet)]).length;
  }

  // What its turns are for.
  guest = new Guest();
  answerNext = (): boolean => false;
  ask(): void {
    while (this.answerNext());
  }
}

/**
 * The tests share this server and count its clients, so whoever connects has to end his line
 * before the next count.
 */
const server = new GameServer(new Accounts(), null);
const beat = bodyOf(0, 2, Buffer.of(8, 7));
/**
 * Goes through the handshake: the bytes 4, 3, 2, 1 are 0x01020304 in little-endian order, the
 * server's first packet holds its own number, and the key is made of both. Frames count only after
 * the proof.
 */
function connect() {
  const line = new Line();
  server.clients.add(new Client(server, line as never, line as never, '127.0.0.1'));
  line.receive(Buffer.of(4, 3, 2, 1));
  const key = connectionKey(0x01020304, line.sent[0]!.readInt32LE());
  line.receive(proofOf(key));
  return { line, key };
}

test('the server answers good frames and cuts off whoever sends a bad one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});

  /** Each makes something out of a good frame that is none. */
  const spoil: readonly ((frame: Buffer, key: number) => Buffer)[] = [
    (frame) => {
      frame[random(frame.length)]! ^= 1 << random(8);
      return frame;
    },
    (_, key) => frameOf(key, 1 + random(0xffff), beat), // not its turn
    (_, key) => frameOf(key, 0, Buffer.of(0, 2, 3, 0, 8, 7)),
    (_, key) => frameOf(key, 0, noise(random(4))),
    (_, key) => frameOf(key, 0, bodyOf(random(256), 200 + random(50))), // no such message
    () => Buffer.concat([Buffer.of(random(0xee)), noise(40)]),
  ];
  // These 65,552 bytes are more than a length of two bytes can ask for.
  const rest = Buffer.alloc(0x10010);
  const taken: string[] = [];
  for (let number = 0; number < CASES; number++) {
    const { line, key } = connect();
    const bad = spoil[random(spoil.length)]!(frameOf(key, 0, beat), key);
    // A greater length makes the server wait for the rest, whose check is wrong then.
    for (const piece of [...pieces(bad), rest]) {
      if (line.readyState === ReadyState.Open) line.receive(piece);
      line.ask();
    }
    // Lets waiting promise callbacks run first, or an answer to a bad frame could be missed.
    await null;
    if (line.readyState === ReadyState.Open || line.told) taken.push(bad.toString('hex'));
  }
  expect([taken, server.clients.size]).toEqual([[], 0]);

  const { line, key } = connect();
  const stream = Buffer.concat(Array.from({ length: 1000 }, (_, count) => frameOf(key, count, beat)));
  for (const piece of pieces(stream)) line.receive(piece);
  line.answerNext();
  await null;
  expect(line.told).toBe(1); // one in each turn
  line.ask();
  await null;
  expect(line.told).toBe(1000);
  line.terminate();
});

test('whatever somebody said last counts when his line breaks', () => {
  const { line, key } = connect();
  const heard = vi.spyOn(default0.answers as { c_heartbeat_2: () => void }, 'c_heartbeat_2');
  line.receive(frameOf(key, 0, beat));
  // Without a turn the frame only waits. The end of the line makes the server hear it, and only
  // then is the client gone.
  expect([heard.mock.calls.length, server.clients.size]).toEqual([0, 1]);
  line.terminate();
  expect([heard.mock.calls.length, server.clients.size]).toEqual([1, 0]);
});

test('who was let go is not heard any more, however long he goes on', () => {
  const { line, key } = connect();
  line.close = () => {}; // he doesn't answer the farewell
  line.receive(frameOf(key, 0, bodyOf(0, 5)));
  line.ask();
  // Spied on only now, since the frame that made the server let him go went through the reader
  // too.
  const hear = vi.spyOn(FrameReader.prototype, 'add');
  line.receive(frameOf(key, 1, beat));
  expect(hear).not.toHaveBeenCalled();
  line.terminate();
});

test('a hundred players of an address may be stuck; when they hold too much, whoever holds most goes first', () => {
  const guest = new Guest();
  const stuck = Array.from({ length: 100 }, () => {
    // One guest for all of them, in place of each line's own, so that what they hold is added up.
    const line = Object.assign(new Line(), { guest });
    return { line, client: new Client(server, line as never, line as never, '127.0.0.1') };
  });
  const hold = (bytes: number, who = stuck): number[] => {
    for (const { line, client } of who) {
      line.bufferedAmount = bytes;
      client.flush();
    }
    return stuck.flatMap(({ line }, i) => (line.readyState === ReadyState.Open ? [] : [i]));
  };
  expect(hold(600_000)).toEqual([]);
  // Twenty lines that grow by 400,000 would raise the 60,000,000 bytes to 68,000,000. Among those
  // that hold 1,000,000 the first one goes, and the 67,000,000 that remain are borne.
  expect(hold(1_000_000, stuck.slice(20, 40))).toEqual([20]);
  expect(hold(0, stuck.slice(50))).toEqual([20]);
  expect(hold(1_000_000, stuck.slice(0, 50))).toEqual([20]);
});

test('a client may be told much at once, but little waits behind what he does not read', () => {
  const line = new Line();
  const client = new Client(server, line as never, line as never, '127.0.0.1');
  const tell = (bytes: number): number => {
    client.post(Buffer.alloc(bytes));
    client.flush();
    return line.readyState;
  };
  line.send = ({ length }) => (line.bufferedAmount += length);
  // Nothing is ever read here. The 8,000,000 bytes sent on an empty line are no offence, and
  // 1,000,000 may wait behind them, but another 100,000 end the connection.
  expect([tell(8_000_000), tell(1_000_000), tell(100_000)]).toEqual([
    ReadyState.Open,
    ReadyState.Open,
    ReadyState.Closed,
  ]);
});

test('a frame that comes byte by byte is heard once, and not moved for each of them', () => {
  const reader = new FrameReader(1);
  const frame = frameOf(1, 0, bodyOf(0, 2, Buffer.alloc(5000)));
  const move = vi.spyOn(Buffer, 'allocUnsafeSlow');
  const heard = Array.from(frame, (_, i) => {
    reader.add(frame.subarray(i, i + 1));
    return reader.next();
  });
  expect(heard.filter(Boolean).length).toBe(1);
  // Bytes doubles its room: from 1 to 8,192 takes 14 allocations, while one for each byte would be
  // more than 5,000.
  expect(move.mock.calls.length).toBeLessThan(20);
  move.mockRestore();
});

test('the counter of frames begins anew after the last of its numbers', () => {
  // Two frames more than 16 bits can number, so the reader has to go on past 65,535 and then count
  // further.
  const count = 2 ** 16 + 2;
  const reader = new FrameReader(1);
  for (let number = 0; number < count; number++) {
    reader.add(frameOf(1, number, beat));
    expect(reader.next()).toMatchObject({ system: 0, command: 2 });
  }
});
