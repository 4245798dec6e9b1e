import { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import { Guests } from './Guests';

class Socket extends EventEmitter {
  destroyed = false;
  constructor(readonly remoteAddress: string) {
    super();
  }
  read(): Buffer | null {
    return null;
  }
  destroy(): void {
    this.destroyed = true;
    this.emit('close');
  }
}

test('whoever has waited longest without playing gives way, first at a crowded address, then anywhere', () => {
  const guests = new Guests(250);
  const arrive = (address: string, count: number, isPlaying = false): Socket[] =>
    Array.from({ length: count }, () => {
      const socket = new Socket(address);
      guests.welcome(socket as never);
      if (isPlaying) guests.lineOf(socket as never).isStranger = false;
      return socket;
    });
  const left = (sockets: readonly Socket[]): number[] => sockets.flatMap(({ destroyed }, i) => (destroyed ? [i] : []));

  const players = arrive('2001:db8::1', 50, true);
  const idle = arrive('2001:db8::1', 60);
  const neighbours = arrive('2001:db8:0:0:7::2', 43);
  expect(left([...idle, ...neighbours])).toEqual([0, 1, 2]);

  const others = arrive('2001:db8:0:1::2', 97);
  expect(left([...idle, ...others])).toEqual([0, 1, 2]);
  arrive('::ffff:192.0.2.1', 7);
  expect(left([...idle, ...others])).toEqual([0, 1, 2, 3, 4, 5, 6]);
  expect(left(players)).toEqual([]);
});

test.each([
  ['a player', false, ['go']],
  ['a stranger', true, []],
])('what %s has said last, when his line breaks', (_, isStranger, heard) => {
  const guests = new Guests();
  const socket = new Socket('192.0.2.1');
  guests.welcome(socket as never);
  guests.lineOf(socket as never).isStranger = isStranger;
  socket.read = () => Buffer.from('go');
  const said: string[] = [];
  socket.on('data', (bytes: Buffer) => said.push(bytes.toString()));
  socket.destroy();
  expect(said).toEqual(heard);
});
