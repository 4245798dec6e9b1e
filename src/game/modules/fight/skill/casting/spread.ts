/*
 * Picks random places for effects in two ways. spreadEvenly divides a rectangle into cells and
 * gives up the wanted distance step by step if the places don't fit. spreadInShape draws a few
 * candidates within a shape and keeps the one farthest from the places it already has. Both go on
 * until the count is reached.
 */
import type { Point } from '../../../../../engine/node/space';
import { SkillRangeWay } from '../../../../skill/SkillEnums';

const TRIES = 5000;
const LOOSE_TRIES = 2000;
/** How near two places may lie if they don't fit otherwise. */
const LOOSE = 0.8;
const CANDIDATES = 5;

export interface Area extends Point {
  readonly width: number;
  readonly height: number;
}

const isApart = (point: Point, others: readonly Point[], distance: number): boolean =>
  others.every(({ x, y }) => (x - point.x) ** 2 + (y - point.y) ** 2 >= distance * distance);

/** So many places, spread evenly over an area, and at random within that. `x` and `y` are its lower left corner. */
export function spreadEvenly({ x, y, width, height }: Area, count: number, distance: number): Point[] {
  // For 12 places the side is 4, which makes 16 cells. There are at least as many cells as places,
  // so no cell gets a second one in the first loop.
  const side = Math.ceil(Math.sqrt(count));
  const fills: number[] = Array(side * side).fill(0);
  const points: Point[] = [];
  const anywhere = (): Point => ({ x: x + Math.random() * width, y: y + Math.random() * height });

  for (let tries = 0; tries < TRIES && points.length < count; tries++) {
    // A cell where nothing fits stays among the emptiest and is drawn again, which is why the
    // tries are limited.
    const least = Math.min(...fills);
    const free = fills.flatMap((fill, cell) => (fill === least ? cell : []));
    const cell = free[Math.floor(Math.random() * free.length)]!;
    const point = {
      x: x + (((cell % side) + Math.random()) * width) / side,
      y: y + ((Math.floor(cell / side) + Math.random()) * height) / side,
    };
    if (!isApart(point, points, distance)) continue;
    points.push(point);
    fills[cell]!++;
  }
  for (let tries = 0; tries < LOOSE_TRIES && points.length < count; tries++) {
    const point = anywhere();
    if (isApart(point, points, distance * LOOSE)) points.push(point);
  }
  // The distance no longer counts here, so the loop surely ends.
  while (points.length < count) points.push(anywhere());
  return points;
}

/** Seen from the caster. A fan always opens to the right. */
function pointIn([kind, a = 0, b = 0, , d = 0]: readonly number[]): Point {
  const [u, v] = [Math.random(), Math.random()];
  const around = (radius: number, angle: number): Point => ({
    x: Math.cos(angle) * radius,
    y: Math.sin(angle) * radius,
  });
  switch (kind) {
    case SkillRangeWay.Circle:
      // The root keeps the places even over the surface: a quarter of them fall within half the
      // radius.
      return around(a * Math.sqrt(u), 2 * Math.PI * v);
    case SkillRangeWay.FanShaped:
      // For an `a` of 90 the angles run from -45 to 45 degrees.
      return around(b * Math.sqrt(v), ((u - 0.5) * a * Math.PI) / 180);
    case SkillRangeWay.Rect:
      return { x: (u - 0.5) * a, y: (v - 0.5) * b };
    case SkillRangeWay.MultiRect:
      return { x: (u - 0.5) * 2 * d, y: (v - 0.5) * 2 * d };
    default:
      return { x: 0, y: 0 };
  }
}

/** Places within a shape, each as far from the others as chance allows. */
export function spreadInShape(shape: readonly number[], { x, y }: Point, count: number): Point[] {
  const points: Point[] = [];
  while (points.length < count) {
    let best = { x: 0, y: 0 };
    // Below any distance, so the first candidate is taken even if it lies on another place.
    // Without other places the minimum is Infinity, and one candidate will do.
    let farthest = -1;
    for (let i = 0; i < (points.length ? CANDIDATES : 1); i++) {
      const offset = pointIn(shape);
      const point = { x: x + offset.x, y: y + offset.y };
      const nearest = Math.min(...points.map((other) => Math.hypot(other.x - point.x, other.y - point.y)));
      if (nearest <= farthest) continue;
      [best, farthest] = [point, nearest];
    }
    points.push(best);
  }
  return points;
}
