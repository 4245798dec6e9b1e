import type { Point } from '../../../engine/node/space';
import { MapRoadUtils } from './MapRoadUtils';

/** Column and row of a place, both from 0 in the lower left corner, as players tell each other where they are. */
export function cellOf({ x, y }: Point): string {
  const roads = MapRoadUtils.instance;
  const cell = roads.getWorldPointByPixel(x, y);
  const place = roads.getGridPointByWorldPoint(cell.x, cell.y);
  return `${place.x}, ${place.y - 1}`;
}
