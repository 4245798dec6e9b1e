import { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import { Guests } from './Guests';

class Socket extends EventEmitter {
  writable = true;
  constructor(readonly remoteAddress: string) {
    super();
  }
  read(): null {
    return null;
  }
  destroy(): void {
    this.writable = false;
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
  const left = (sockets: readonly Socket[]): number[] => sockets.flatMap(({ writable }, i) => (writable ? [] : [i]));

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
