import { expect, test } from 'vitest';
import { edgePlace } from './TrackTargetCom';

const [WINDOW, MARK] = [
  { width: 1000, height: 600 },
  { width: 60, height: 40 },
];
const HERO = { x: 500, y: 300 };

test.each([
  ['in sight', { x: 999, y: 1 }, null],
  ['to the right', { x: 1500, y: 300 }, { x: 970, y: 300 }],
  ['straight above', { x: 500, y: 900 }, { x: 500, y: 580 }],
  ['past the lower left corner, left first', { x: -1500, y: -300 }, { x: 30, y: 150 }],
  ['past it, the lower edge first', { x: -100, y: -900 }, { x: 350, y: 20 }],
])('a mark points from the edge of the screen to what is %s', (_, target, place) => {
  expect(edgePlace(HERO, target, WINDOW, MARK)).toEqual(place);
});
