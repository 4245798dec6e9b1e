import type { Point } from '../../../engine/node/space';
import { clamp } from './number';

const DEGREES = 180 / Math.PI;

export const getAngle = (radians: number): number => radians * DEGREES;
export const getRadian = (degrees: number): number => degrees / DEGREES;

/** Direction from a to b in radians. */
export const getRadian2 = (ax: number, ay: number, bx: number, by: number): number => Math.atan2(by - ay, bx - ax);

/** Direction from a to b in degrees, counter-clockwise from the right. Straight to the left is -180. */
export function getPosAngle(a: Point, b: Point): number {
  const angle = getAngle(getRadian2(a.x, a.y, b.x, b.y));
  return angle === 180 ? -180 : angle;
}

export const getDistance = (ax: number, ay: number, bx: number, by: number): number => Math.hypot(bx - ax, by - ay);

/** Height at `x` of the straight line through two points. */
export const calcTwoPointForm = (p1: Point, p2: Point, x: number): number =>
  p1.x === p2.x ? p1.y : p1.y + ((p2.y - p1.y) * (x - p1.x)) / (p2.x - p1.x);

/** Above 0 if the way from a over b to c turns left. */
const turn = (a: Point, b: Point, c: Point): number => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);

/** Of three corners counter-clockwise, the sides ab and bc belong to the triangle and ac doesn't; else it is the reverse. */
export function isInTriangle(point: Point, a: Point, b: Point, c: Point): boolean {
  const isLeft = turn(a, b, c) >= 0;
  return turn(a, b, point) >= 0 === isLeft && turn(a, c, point) < 0 === isLeft && turn(b, c, point) >= 0 === isLeft;
}

/** Whether a ray upwards from the point meets an odd number of edges. */
export function isInPolygon(point: Point, corners: readonly Point[]): boolean {
  const crossed = corners.filter((corner, index) => {
    const next = corners[(index + 1) % corners.length]!;
    if (point.x <= Math.min(corner.x, next.x) || point.x > Math.max(corner.x, next.x)) return false;
    return point.y <= calcTwoPointForm(corner, next, point.x);
  });
  return crossed.length % 2 === 1;
}

/**
 * Cuts a simple polygon with its corners counter-clockwise into triangles: three indices of corners for each. Of another
 * shape it gives what could be cut off.
 */
export function splitePolygon(corners: readonly Point[]): number[] {
  if (corners.length <= 3) return [0, 1, 2];
  const keyOf = ({ x, y }: Point): string => `${x},${y}`;
  const indices = new Map(corners.map((corner, index) => [keyOf(corner), index]));
  const indicesOf = (...triangle: readonly Point[]): number[] => triangle.map((corner) => indices.get(keyOf(corner))!);

  const rest = [...corners];
  const triangles: number[] = [];
  let cursor = 0;
  let misses = 0;
  while (rest.length > 3) {
    if (misses === rest.length) return triangles;
    const ear = [0, 1, 2].map((step) => rest[(cursor + step) % rest.length]!) as [Point, Point, Point];
    if (turn(...ear) < 0 || rest.some((corner) => !ear.includes(corner) && isInTriangle(corner, ...ear))) {
      cursor = (cursor + 1) % rest.length;
      misses++;
      continue;
    }
    triangles.push(...indicesOf(...ear));
    rest.splice((cursor + 1) % rest.length, 1);
    misses = 0;
  }
  return [...triangles, ...indicesOf(...rest)];
}

/** Where points, measured from the centre of a picture, lie in its texture. */
export const computeUv = (points: readonly Point[], width: number, height: number): Point[] =>
  points.map(({ x, y }) => ({
    x: clamp(0, 1, (x + width / 2) / width),
    y: clamp(0, 1, 1 - (y + height / 2) / height),
  }));
