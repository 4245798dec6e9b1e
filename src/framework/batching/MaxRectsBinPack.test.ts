/*
 * Checks the packer by the places it returns and the free and used rectangles it keeps. Small bins
 * are compared by exact coordinates, which also pins the order of the free strips. The larger
 * mixed fill is checked only for overlap, bounds and occupancy.
 */
import { expect, test } from 'vitest';
import { BestShortSideFit, type Heuristic, MaxRectsBinPack, type Rect } from './MaxRectsBinPack';

const rect = (x: number, y: number, width: number, height: number): Rect => ({ x, y, width, height });
const EMPTY = rect(0, 0, 0, 0);

test('a picture goes where its shorter side leaves the least room', () => {
  const pack = new MaxRectsBinPack(2048, 2048);
  expect(pack.insert(100, 50)).toEqual(rect(0, 0, 100, 50));
  expect(pack.freeRectangles).toEqual([rect(0, 50, 2048, 1998), rect(100, 0, 1948, 2048)]);
  // The right strip is 1948 wide, too narrow for 2000, so the upper one takes it.
  expect(pack.insert(2000, 10)).toEqual(rect(0, 50, 2000, 10));
  expect(pack.insert(2049, 1)).toEqual(EMPTY);
  pack.init(2048, 2048);
  expect([pack.insert(2048, 2048), pack.freeRectangles, pack.insert(1, 1)]).toEqual([
    rect(0, 0, 2048, 2048),
    [],
    EMPTY,
  ]);
});

test('only a packer that may turns what it places', () => {
  const strip = (allowRotate: boolean): Rect => new MaxRectsBinPack(10, 200, allowRotate).insert(200, 10);
  expect([strip(false), strip(true)]).toEqual([EMPTY, rect(0, 0, 10, 200)]);
});

test('of a list, what fits is placed and the rest stays', () => {
  const pack = new MaxRectsBinPack(100, 100);
  const list = [rect(0, 0, 100, 60), rect(0, 0, 100, 40), rect(0, 0, 5, 5)];
  // Scores are [0, 40] for the first and [0, 60] for the second, so the taller goes first.
  const placed = pack.insert2(list, BestShortSideFit);
  expect([placed, list]).toEqual([[rect(0, 0, 100, 60), rect(0, 60, 100, 40)], [rect(0, 0, 5, 5)]]);
  expect(pack._occupancy()).toBe(1);
});

test.each([0, 1, 2, 3, 4] as const)(
  'by rule %d nothing overlaps or sticks out, and little room is lost',
  (rule: Heuristic) => {
    const pack = new MaxRectsBinPack(512, 512, true);
    pack.border = 1;
    // Together these exceed the bin's area, so some calls place nothing.
    for (let i = 0; i < 300; i++) pack.insert(8 + ((i * 37) % 61), 8 + ((i * 53) % 47), rule);
    const used = pack.usedRectangles;
    for (const [i, a] of used.entries()) {
      expect(a.x + a.width <= 512 && a.y + a.height <= 512).toBe(true);
      // Used rectangles include their border, so even the margins may not overlap.
      for (const b of [...used.slice(0, i), ...pack.freeRectangles])
        expect(a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height).toBe(false);
    }
    expect(pack._occupancy()).toBeGreaterThan(0.85);
  },
);
