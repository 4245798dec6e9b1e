import { beforeAll, expect, test } from 'vitest';
import { App } from '../../../App';
import { Node } from '../../../engine/node/Node';
import { BaseTip } from './BaseTip';

const layer = new Node('tips');
layer.setPosition(683, 384);
beforeAll(() => App.register({ tipLayer: () => layer }));

const tip = new BaseTip();

/** In a window of 1366 × 768, by the place from its middle. */
function place(
  how: 'initPosLR' | 'initPosUD',
  margin: number,
  [x, y]: readonly [number, number],
  [width, height] = [400, 300],
  prefersLeft = false,
): readonly [number, number] {
  const box = new Node();
  box.setSize(width!, height!);
  const world = { x: x + 683, y: y + 384 };
  if (how === 'initPosLR') tip.initPosLR(box, margin, world, undefined, prefersLeft);
  else tip.initPosUD(box, margin, world);
  return [box.x, box.y];
}

test('a tip stands beside what was tapped, and within the window', () => {
  expect(place('initPosLR', 74, [0, 0])).toEqual([237, 37]);
  expect(place('initPosLR', 74, [500, 0])).toEqual([263, 37]); // no room on the right
  expect(place('initPosLR', 74, [-600, 0], [400, 300], true)).toEqual([-483, 37]); // on wish never on the right
  expect(place('initPosLR', 74, [0, 380])).toEqual([237, 384]); // hangs down from the upper edge
  expect(place('initPosLR', 74, [0, -300])).toEqual([237, -84]);
  expect(place('initPosLR', 74, [0, 0], [400, 900])).toEqual([237, 450]); // higher than the window
});

test('or above it, below it, or at the nearest edge', () => {
  expect(place('initPosUD', 0, [0, 0])).toEqual([0, 150]);
  expect(place('initPosUD', 100, [600, 300])).toEqual([483, 100]);
  expect(place('initPosUD', 100, [0, 0], [400, 700])).toEqual([0, 34]);
});
