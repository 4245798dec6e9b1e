import type { Point } from '../../../engine/node/space';
import { MapRoadUtils } from './MapRoadUtils';

/** Column and row of a place. Columns begin at 0 on the left, rows at 1 in the lowest one. */
export function cellOf({ x, y }: Point): Point {
  const roads = MapRoadUtils.instance;
  const cell = roads.getWorldPointByPixel(x, y);
  return roads.getGridPointByWorldPoint(cell.x, cell.y);
}
