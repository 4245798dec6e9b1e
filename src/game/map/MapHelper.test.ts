/*
 * Checks how MapHelper answers questions about walking, on tiny maps drawn in letters. Each test
 * first calls `ground`, which replaces the static ground and the shared cell size, and then asks
 * in pixels. Bodies pushed later still count, because the ground holds these same two arrays; they
 * are therefore emptied in place, never replaced.
 */
import { beforeEach, expect, test } from 'vitest';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { BoxCollider } from '../../engine/physics/BoxCollider';
import { type Body, MapHelper } from './MapHelper';
import { MapRoadUtils } from './road/MapRoadUtils';

const others: Body[] = [];
const monsters: Body[] = [];

/** A map drawn in letters: "#" is blocked. Cells of 100 pixels. */
function ground(...rows: readonly string[]): void {
  const [mapWidth, mapHeight] = [rows[0]!.length, rows.length];
  MapRoadUtils.instance.updateMapInfo(mapWidth * 100, mapHeight * 100, 100, 100);
  // A cell outside the rows gives undefined, so it counts as free.
  const isPassableByWorldPoint = (x: number, y: number): boolean => rows[y]?.[x] !== '#';
  MapHelper.ground = { isPassableByWorldPoint, mapWidth, mapHeight, others, monsters };
}

/** Someone with a box of 40 × 40 around his feet. */
function somebody(x: number, y: number): Body {
  const node = new Node();
  node.setPosition(x, y);
  // MapHelper finds the box by this child's name; without it the body would measure 35 × 60 and
  // block nobody.
  const wall = node.addChild(new Node('playerWall')).addComponent(BoxCollider);
  wall.width = wall.height = 40;
  return { node, isValid: true };
}

beforeEach(() => {
  others.length = monsters.length = 0;
});

test('a lone companion can be walked through; two of them, or a monster, can not', () => {
  ground('....', '....');
  const hero = somebody(100, 100);
  const passes = (): boolean => MapHelper.isPassablePoint({ x: 100, y: 100 }, { x: 300, y: 100 }, hero);
  others.push(somebody(200, 100));
  expect(passes()).toBe(true);
  // 80 pixels off the line, beyond the 40 at which boxes touch: it blocks nothing itself, but as
  // the second companion makes the first one count.
  others.push(somebody(200, 20));
  expect(passes()).toBe(false);
  others.length = 0;
  monsters.push(somebody(200, 140)); // their boxes only touch
  expect(passes()).toBe(false);
  monsters[0]!.node!.y = 141;
  expect(passes()).toBe(true);
});

test('a walk ends before the wall, and never slips between two blocked cells that touch at a corner', () => {
  ground('...', '.#.', '...');
  // Diagonal steps of 5 add about 3.54 to each coordinate, so the last free place, 98.57, rounds
  // to 99.
  const place = (point: Point | null) => point && [Math.round(point.x), Math.round(point.y)];
  // The wall begins 12 pixels away, and is looked for every 5.
  expect(place(MapHelper.getStopPoint({ x: 91.5, y: 91.5 }, { x: 112.7, y: 112.7 }))).toEqual([99, 99]);
  expect(place(MapHelper.getStopPoint({ x: 50, y: 150 }, { x: 150, y: 150 }))).toEqual([50, 150]);
  expect(place(MapHelper.getFarthestPassablePointOnLine({ x: 50, y: 150 }, { x: 150, y: 150 }))).toEqual([95, 150]);
  ground('.#', '#.');
  expect(MapHelper.isPassablePoint({ x: 50, y: 150 }, { x: 150, y: 50 })).toBe(false);
});

test.each([
  ['up, where the way to the right is blocked', ['...', '..#', '...'], [150, 250], [1, 0.2]],
  ['back, where nothing else is free', ['###', '..#', '###'], [50, 150], [-1, 0]],
])('a blocked step goes on: %s', (_name, rows, [x, y], [dx, dy]) => {
  ground(...rows);
  // Without a node the body has no size, and a step of 100 lands in the middle of the next cell.
  const walker = { node: null, isValid: true, movePixel: 100 };
  // Tried in turn: right, up, both at once, down, back. Only a horizontal way after the first
  // replaces the direction, so going up keeps 1, 0.2.
  expect(MapHelper.findSmartMoveDirection({ x: 150, y: 150 }, { x: 1, y: 0.2 }, walker)).toEqual({
    point: { x, y },
    direction: { x: dx, y: dy },
  });
});
