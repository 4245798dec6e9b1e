/*
 * Checks which holes a safe area leaves in a field, including quadrants given out of order.
 */
import { expect, test } from 'vitest';
import { SearchSafeArea } from '../../../search/SearchSafeArea';
import { holesOf } from './DrawCenterPosRectComp';

const UPPER = { x: 0, y: 150, width: 800, height: 300 };
const LOWER_LEFT = { x: -200, y: -150, width: 400, height: 300 };

// A row holds a name, the type, its params and the expected holes. For type 1 the params are
// quadrants; for type 2 three numbers make a circle and four a box.
test.each([
  ['the upper half', 1, [1, 2], [UPPER]],
  ['three quarters', 1, [3, 1, 2], [UPPER, LOWER_LEFT]],
  ['two corners', 1, [1, 3], [{ x: 200, y: 150, width: 400, height: 300 }, LOWER_LEFT]],
  ['the right half', 1, [4, 1], [{ x: 200, y: 0, width: 400, height: 600 }]],
  ['all of it', 1, [1, 2, 3, 4], [{ x: 0, y: 0, width: 800, height: 600 }]],
  ['nothing', 1, [], []],
  ['a circle', 2, [50, 0, 100], [{ x: 50, y: 0, width: 200, height: 200 }]],
  ['a box', 2, [50, 10, 100, 60], [{ x: 50, y: 10, width: 100, height: 60 }]],
])('light on 800 × 600 pixels spares %s', (_, type, params, holes) => {
  expect(holesOf(new SearchSafeArea({ type, params, bg: '' }), 800, 600)).toEqual(holes);
});
