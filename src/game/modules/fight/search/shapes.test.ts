/*
 * Checks the geometry of each shape on bare boxes, without units or a map. Small factories fix a
 * shape at the origin and return a function of one box; the table then runs it over boxes it must
 * touch and boxes it must miss.
 */
import { expect, test } from 'vitest';
import type { Box } from '../../../../engine/node/space';
import { DetectionCircle } from './DetectionCircle';
import { DetectionMultiRect } from './DetectionMultiRect';
import { DetectionRect } from './DetectionRect';
import { DetectionSector } from './DetectionSector';

const HERE = { x: 0, y: 0 };
/**
 * A vector of length 1, counted anticlockwise: 0 is right and 90 is up.
 */
const towards = (degrees: number) => ({
  x: Math.cos((degrees * Math.PI) / 180),
  y: Math.sin((degrees * Math.PI) / 180),
});
/**
 * `x` and `y` are the lower left corner, not the middle. Without a height the box is square.
 */
const box = (x: number, y: number, width = 10, height = width): Box => ({ x, y, width, height });
const rect = (degrees: number, width: number, length: number) => (one: Box) =>
  DetectionRect.isRect(one, HERE, towards(degrees), width, length);
const fan = (degrees: number, radius: number, opening: number) => (one: Box) =>
  DetectionSector.isFanShaped(one, HERE, towards(degrees), radius, opening);
const arms = (start: number, step: number) => (one: Box) =>
  DetectionMultiRect.isMultiRect(one, HERE, towards(90), start, step, 10, 100);

// Many boxes sit close to an edge. For the circle of 50, the corner (30, 40) is exactly 50 away
// and counts as touched, while (36, 36) is about 50.9 away and doesn't. Large boxes that swallow
// the origin must count too.
test.each<[string, (one: Box) => boolean, touched: Box[], missed: Box[]]>([
  [
    'circle',
    (one) => DetectionCircle.isCircle(one, 50, HERE),
    [box(30, 40), box(-100, -100, 200)],
    [box(36, 36), box(50.1, 0)],
  ],
  ['rectangle', rect(0, 20, 100), [box(100, 10), box(-500, -500, 1000), box(50, 0, 1)], [box(101, 0), box(-11, 0)]],
  // It grazes a corner; beside it, the upright boxes around both still overlap.
  ['turned rectangle', rect(45, 20, 100), [box(50, 50), box(57, 33)], [box(60, 25), box(0, 60)]],
  [
    'rectangle about its middle',
    (one) => DetectionRect.isRectWithCenterPos(one, HERE, towards(0), 20, 100),
    [box(-60, 0)],
    [box(51, 0)],
  ],
  ['fan', fan(0, 100, 90), [box(60, 50), box(-5, -5), box(90, -200, 5, 400)], [box(80, 80), box(20, 35), box(-20, 0)]],
  ['wide fan to the left', fan(180, 100, 200), [box(-5, 60), box(-5, -70), box(-60, 0)], [box(20, 20), box(20, -30)]],
  ['one arm', arms(0, 0), [box(0, 50)], [box(50, 0), box(0, -50)]],
  [
    'four arms, the first turned clockwise',
    arms(45, 90),
    [box(40, 40), box(40, -50), box(-50, -50)],
    [box(0, 50), box(50, 0)],
  ],
])('%s', (_, touches, touched, missed) => {
  expect(touched.map(touches)).toEqual(touched.map(() => true));
  expect(missed.map(touches)).toEqual(missed.map(() => false));
});
