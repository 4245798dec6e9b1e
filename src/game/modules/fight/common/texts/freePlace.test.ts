/*
 * Checks which start and which side `freePlace` picks as faces crowd around a unit.
 */
import { expect, test } from 'vitest';
import { freePlace } from './freePlace';

const RIGHT = { x: 76, y: 40, width: 60, height: 30 };
const LEFT = { ...RIGHT, x: -76 };
const at = { x: 500, y: 300 };
/** A face where a text that starts so much higher would be read. */
const faceAt = (x: number, y = 0) => ({ x: at.x + x - 30, y: at.y + 40 + y - 20, width: 60, height: 40 });

// A text over a face covers 60 × 30 = 1800 pixels, while a step of 40 costs 40 × 12 = 480. So with
// both sides taken it moves, first to y 260, and to y 340 if faces lie there too.
test.each([
  ['alone', [], 0, at],
  ['with somebody on the right', [faceAt(76)], 1, at],
  ['between two', [faceAt(76), faceAt(-76)], 0, { x: 500, y: 260 }],
  [
    'between two with others before them',
    [faceAt(76), faceAt(-76), faceAt(76, -40), faceAt(-76, -40)],
    0,
    { x: 500, y: 340 },
  ],
])('a text of a unit %s covers no face, and stays near', (_, faces, room, place) => {
  expect(freePlace(at, [RIGHT, LEFT], faces)).toMatchObject({ room, ...place });
});

test('in the thickest crowd it covers as little as it can', () => {
  const everywhere = { x: 0, y: 0, width: 1000, height: 1000 };
  // Each place covers the same 1800 pixels, so any step would only add its cost, and the first
  // place wins.
  expect(freePlace(at, [RIGHT, LEFT], [everywhere])).toMatchObject({ room: 0, ...at });
});
