/*
 * Tests the event center, the dispatcher and the object pool. `EventCenter` and the bus behind the
 * dispatchers are shared, so what a test registers there outlives it unless it is dropped.
 */
import { expect, test, vi } from 'vitest';
import { Pool } from '../utils/Pool';
import { EventCenter } from './EventCenter';
import { EventDispatcher } from './EventDispatcher';

test('each target has one callback an event, and can be paused and dropped', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const heard: unknown[] = [];
  const hear = function (this: { name: string }, value: number): void {
    heard.push(this.name + value);
  };
  const [ten, two, plain] = [
    { name: 'ten', id: 10 },
    { name: 'two', id: 2 },
    { name: 'plain', uuid: 'a' },
  ];
  expect(EventCenter.emit('hit', 0)).toBe(false);
  EventCenter.once('hit', hear, plain);
  EventCenter.on('hit', hear, ten);
  EventCenter.on('hit', hear, two);
  EventCenter.on('hit', () => heard.push('never'), two);
  expect(error).toHaveBeenCalledWith('重复注册事件---->targettwo---->hit');
  EventCenter.emit('hit', 1);
  EventCenter.pause(ten);
  EventCenter.emit('hit', 2);
  EventCenter.resume(ten);
  EventCenter.off('hit', hear, two);
  EventCenter.emit('hit', 3);
  EventCenter.allOff(ten);
  // Nobody is left by now, but the event stays known once somebody has registered, so the answer
  // is true.
  expect(EventCenter.emit('hit', 4)).toBe(true);
  // Number ids come first in their order, 2 before 10, and `plain` follows although it registered
  // first. It was there for one event only, `ten` missed the second while paused, and `two` had
  // left before the third.
  expect(heard).toEqual(['two1', 'ten1', 'plain1', 'two2', 'ten3']);
});

test('a dispatcher drops only what its owner registered', () => {
  const [mine, others] = [vi.fn(), vi.fn()];
  const [owner, other] = [new EventDispatcher(), new EventDispatcher()];
  owner.on('tick', mine);
  other.on('tick', others);
  owner.destroy();
  owner.dispatchEvent('tick', 5);
  expect(mine).not.toHaveBeenCalled();
  expect(others).toHaveBeenCalledWith('tick', 5);
  other.destroy();
});

test('a pool hands out again what was given back last', () => {
  const make = vi.fn(() => ({ use: vi.fn(), free: vi.fn() }));
  const pool = new Pool(make, 2);
  const taken = [pool.alloc(1), pool.alloc(2), pool.alloc(3)];
  // The pool was built with 2, yet a third request is still met: 3 made, none free.
  expect([make.mock.calls.length, pool.freeCount]).toEqual([3, 0]);
  pool.free(taken[1]!);
  expect(pool.alloc(4)).toBe(taken[1]);
  expect(taken[1]!.free).toHaveBeenCalledOnce();
  expect(taken[1]!.use).toHaveBeenLastCalledWith(4);
});
