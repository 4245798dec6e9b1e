/*
 * Checks how `MovementQueue` merges near targets and drops old ones when full.
 */
import { expect, test } from 'vitest';
import { MovementQueue } from './MovementQueue';

const filled = (...targets: readonly number[]): MovementQueue => {
  const queue = new MovementQueue();
  for (const x of targets) queue.enqueue({ x, y: 0 }, 100);
  return queue;
};
const order = (queue: MovementQueue): number[] => Array.from({ length: queue.length }, () => queue.next()!.target.x);

test('targets that lie together are one, and a unit that is far behind skips the oldest', () => {
  expect(order(filled(100, 110, 120))).toEqual([120]);
  // 115 lies 15 from the waiting 100, so it takes that place at the front.
  expect(order(filled(100, 200, 300, 115))).toEqual([115, 200, 300]);
  const many = Array.from({ length: 40 }, (_, i) => i * 50);
  // Of 40 targets 30 fit, so the first ten go.
  expect(order(filled(...many))).toEqual(many.slice(10));
});
