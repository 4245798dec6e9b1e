/*
 * Checks who is cut off when too many connections are open, and what still counts when a line
 * breaks. Fake sockets arrive through `welcome`, which runs the faked clock past the thinning, and
 * `left` then gives the indexes of the destroyed ones. Indexes follow arrival, so low ones are the
 * oldest.
 */
import { EventEmitter } from 'node:events';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Guests } from './Guests';

beforeAll(() => void vi.useFakeTimers({ toFake: ['setTimeout'] }));
afterAll(() => void vi.useRealTimers());

class Socket extends EventEmitter {
  destroyed = false;
  constructor(
    readonly remoteAddress: string,
    public said: string | null = null,
  ) {
    super();
  }
  read(): Buffer | null {
    const bytes = this.said === null ? null : Buffer.from(this.said);
    this.said = null;
    return bytes;
  }
  unshift(): void {}
  setTimeout(): void {}
  /**
   * Emits at once, so whoever went for a crowded address is off the map before the total is
   * compared with the room.
   */
  destroy(): void {
    this.destroyed = true;
    this.emit('close');
  }
}
const left = (sockets: readonly Socket[]): number[] => sockets.flatMap(({ destroyed }, i) => (destroyed ? [i] : []));
/** They have come together, and each has had the time to say what he wants. */
function welcome(guests: Guests, sockets: readonly Socket[], isPlaying = false): readonly Socket[] {
  for (const socket of sockets) {
    guests.welcome(socket as never, () => {});
    guests.connectionOf(socket as never).isStranger = !isPlaying;
  }
  // Without text, `listen` would read null and hang up.
  for (const socket of sockets) if (socket.said) socket.emit('readable');
  // Two rounds of 50 ms are needed: the first only ends `isNew`, the second counts them.
  vi.advanceTimersByTime(200);
  return sockets;
}

test('whoever has waited longest without playing gives way, first at a crowded address, then anywhere', () => {
  const guests = new Guests(250);
  const arrive = (address: string, count: number, isPlaying = false): readonly Socket[] =>
    welcome(
      guests,
      Array.from({ length: count }, () => new Socket(address)),
      isPlaying,
    );

  const players = arrive('2001:db8::1', 50, true);
  const idle = arrive('2001:db8::1', 60);
  const neighbours = arrive('2001:db8:0:0:7::2', 43);
  // Both addresses share their first 64 bits, so 60 + 43 = 103 strangers stand against 100. The 50
  // players don't count.
  expect(left([...idle, ...neighbours])).toEqual([0, 1, 2]);

  const others = arrive('2001:db8:0:1::2', 97);
  expect(left([...idle, ...others])).toEqual([0, 1, 2]);
  arrive('::ffff:192.0.2.1', 7);
  // 150 + 97 = 247 still fitted into 250. Seven more make 254, so the four oldest strangers go.
  expect(left([...idle, ...others])).toEqual([0, 1, 2, 3, 4, 5, 6]);
  expect(left(players)).toEqual([]);
});

test('a flood of requests for files pushes out nobody who logs in, however many come at once', () => {
  const guests = new Guests();
  const flood = Array(250).fill(['/client_version', '/loginfile']).flat();
  const honest = ['/login?uid=ada', '/getserverinfo?user=ada&index=1', '/'];
  const arrived = welcome(
    guests,
    [...flood, ...honest, ...flood].map((path) => new Socket('192.0.2.1', `GET ${path} HTTP/1.1\r\n\r\n`)),
  );
  expect(left(arrived.slice(500, 503))).toEqual([]);
  // 1003 strangers less 100. By age alone the three honest ones would go, but 1000 fetchers stand
  // before them.
  expect(left(arrived).length).toBe(903);
});

test.each([
  ['a player', true, ['go']],
  ['a stranger', false, []],
])('what %s has said last, when his line breaks', (_, isPlaying, heard) => {
  const guests = new Guests();
  const socket = new Socket('192.0.2.1');
  welcome(guests, [socket], isPlaying);
  socket.read = () => Buffer.from('go');
  const said: string[] = [];
  socket.on('data', (bytes: Buffer) => said.push(bytes.toString()));
  socket.destroy();
  expect(said).toEqual(heard);
});
