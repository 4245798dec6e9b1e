import { EventEmitter } from 'node:events';
import type { Socket } from 'node:net';
import { expect, test, vi } from 'vitest';
import { Share } from './Share';

test('whoever sends what takes long to read isn’t heard for a while, also if there is nothing to answer', () => {
  const socket = new EventEmitter() as Socket;
  const listen = vi.fn();
  const share = new Share(() => false, listen);
  const clock = vi.spyOn(performance, 'now');
  socket.on('data', () => clock.mockReturnValue(1040));
  share.follow(socket);
  clock.mockReturnValue(1000);
  socket.emit('data');
  expect(listen.mock.calls).toEqual([[false]]);
  share.end();
  clock.mockRestore();
});
