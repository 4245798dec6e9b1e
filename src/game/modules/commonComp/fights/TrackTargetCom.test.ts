/*
 * Checks the two pure functions that place the mark: where the way to a target leaves the window,
 * and how far the mark backs off from panels.
 */
import { expect, test } from 'vitest';
import { clearPlace, edgePlace } from './TrackTargetCom';

const [WINDOW, MARK] = [
  { width: 1000, height: 600 },
  { width: 60, height: 40 },
];
const HERO = { x: 500, y: 300 };

// Lower left: the way is -2000 by -600, so the left edge comes at a quarter of it, at y 150; x is
// then moved from 0 to 30, half the mark's width.
test.each([
  ['in sight', { x: 999, y: 1 }, null],
  ['to the right', { x: 1500, y: 300 }, { x: 970, y: 300 }],
  ['straight above', { x: 500, y: 900 }, { x: 500, y: 580 }],
  ['past the lower left corner, left first', { x: -1500, y: -300 }, { x: 30, y: 150 }],
  ['past it, the lower edge first', { x: -100, y: -900 }, { x: 350, y: 20 }],
])('a mark points from the edge of the screen to what is %s', (_, target, place) => {
  expect(edgePlace(HERO, target, WINDOW, MARK)).toEqual(place);
});

test('a mark at the edge gives way to a panel there, and only as far as it has to', () => {
  const panel = { x: 300, y: 520, width: 400, height: 80 };
  const { x, y } = clearPlace({ x: 500, y: 580 }, HERO, MARK, [panel]);
  // The precision of -1.3 allows almost 10 pixels, more than one step of 8, should rounding cost a
  // further step.
  expect([x, y]).toEqual([500, expect.closeTo(500, -1.3)]);
  expect(y + MARK.height / 2).toBeLessThanOrEqual(panel.y);
  expect(clearPlace({ x: 970, y: 300 }, HERO, MARK, [panel])).toEqual({ x: 970, y: 300 });
});
