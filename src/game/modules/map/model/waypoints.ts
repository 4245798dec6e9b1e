import type { Point } from '../../../../engine/node/space';

const LARGE = 15_000;
const EACH = 5;

/** The points of a way that are worth a dot. On a large map those are few, and the last one may lie before its end. */
export function waypoints<Place extends Point>(way: readonly Place[], width: number, height: number): Place[] {
  const isDense = way.length > EACH && Math.max(width, height) >= LARGE;
  return way.filter((_, i) => !isDense || i % EACH === 0);
}
