/*
 * Checks count and fill: health that ends exactly on a bar shows a full one, and without a number
 * there are twenty.
 */
import { expect, test } from 'vitest';
import { barsOf } from './bossBars';

test.each([
  [2_000_000, 7, 7, 1],
  [2_000_000, 3, 3, 1],
  [1_000_000, undefined, 10, 1],
  [999_999, undefined, 9, 0.99999],
  [1, 3, 0, 0.0000015],
  [0, 3, 0, 0],
])('%i of two million health are so many bars of %s', (hp, bars, left, fill) => {
  const shown = barsOf(hp, 2_000_000, bars);
  expect(shown[0]).toBe(left);
  expect(shown[1]).toBeCloseTo(fill, 6);
});
