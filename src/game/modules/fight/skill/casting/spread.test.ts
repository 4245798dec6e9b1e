/*
 * Checks that spreadEvenly uses the whole area and returns the full count.
 */
import { expect, test } from 'vitest';
import { spreadEvenly } from './spread';

const AREA = { x: 100, y: 200, width: 400, height: 400 };

test('places are spread over the field, also if they can hardly keep their distance', () => {
  // The middle is 300, 400, so four different strings mean one place in each quarter.
  const cells = spreadEvenly(AREA, 4, 10).map(({ x, y }) => `${x < 300} ${y < 400}`);
  expect(new Set(cells).size).toBe(4);
  const crowded = spreadEvenly(AREA, 12, 1000);
  expect(crowded).toHaveLength(12);
  expect(crowded.every(({ x, y }) => x >= 100 && x <= 500 && y >= 200 && y <= 600)).toBe(true);
});
