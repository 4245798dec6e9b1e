/*
 * Checks middleOf with cells of 62, for lopsided shapes and an empty one.
 */
import { expect, test } from 'vitest';
import type { GridShape } from '../../../../config/struct/cells';
import type { Point } from '../../../../engine/node/space';
import { middleOf } from './grid';

// In the first shape, the top row's places 33, 95 and 157 have the largest sum, 285, so x is 95.
test.each<[GridShape, Point]>([
  [
    [
      [1, 1, 1],
      [0, 1, 0],
    ],
    { x: 95, y: 62 },
  ],
  [
    [
      [1, 0],
      [1, 1],
    ],
    { x: 64, y: 62 },
  ],
  [
    [
      [0, 1],
      [0, 1],
      [1, 0],
    ],
    { x: 95, y: 93 },
  ],
  [[[0]], { x: 0, y: 0 }],
])('the middle of %j', (shape, middle) => {
  expect(middleOf(shape, 62)).toEqual(middle);
});
