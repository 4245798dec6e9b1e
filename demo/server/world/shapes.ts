import type { Shape } from '../../tables/fight/beasts';
import { distance, type Place } from './Line';

const [CIRCLE, LANE, FAN, MIDDLE_RECT] = [1, 2, 3, 8];
const TURN = 2 * Math.PI;

const measuresOf = (shape: Shape): readonly [type: number, first: number, second: number] =>
  'type' in shape ? [shape.type, shape.val1 ?? 0, shape.val2 ?? 0] : [shape[0]!, shape[1] ?? 0, shape[2] ?? 0];

/** How far from its beginning it reaches. */
export function extentOf(shape: Shape): number {
  const [type, first, second] = measuresOf(shape);
  if (type === MIDDLE_RECT) return Math.hypot(first, second) / 2;
  return type === CIRCLE ? first : second;
}

/** Whether somebody's feet are in it. `direction` is that of a lane or a fan, counter-clockwise from the right. */
export function isInside(shape: Shape, from: Place, direction: number, place: Place): boolean {
  const [type, first, second] = measuresOf(shape);
  if (type === MIDDLE_RECT) return Math.abs(place.x - from.x) <= first / 2 && Math.abs(place.y - from.y) <= second / 2;
  const length = distance(from, place);
  const aside = Math.atan2(place.y - from.y, place.x - from.x) - direction;
  if (type === LANE) {
    const along = length * Math.cos(aside);
    return along >= 0 && along <= second && Math.abs(length * Math.sin(aside)) <= first / 2;
  }
  if (type === FAN) {
    const angle = Math.abs(aside - TURN * Math.round(aside / TURN));
    return length <= second && (angle / TURN) * 360 <= first / 2;
  }
  return length <= first;
}

/** Which quarter around a place somebody stands in, counted from the upper right one against the clock. */
export function quarterOf(from: Place, { x, y }: Place): number {
  if (y >= from.y) return x >= from.x ? 1 : 2;
  return x < from.x ? 3 : 4;
}
