import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { AStarRoadSeeker, PathOptimize } from '../../../map/road/AStarRoadSeeker';
import { RoadNode } from '../../../map/road/RoadNode';
import { RoadTable } from '../../../map/road/RoadTable';
import type { Unit } from '../../base/Unit';

interface Look {
  /** Pixels from the hero. */
  readonly reach: number;
  /** Pixels from place to place. Nobody is so small that he would stand unseen between them. */
  readonly apart: number;
}
export const NEAR: Look = { reach: 250, apart: 25 };
/** To the next bridge. */
export const FAR: Look = { reach: 3000, apart: 50 };

const [UNKNOWN, BLOCKED, FREE] = [0, 1, 2];

/**
 * The way of a hero was found for the ground alone. Where others stand in it, this leads past them to the last of its points
 * that lies within reach. Nothing if there is no room.
 */
export function findDetour(hero: Unit, points: readonly Point[], { reach, apart }: Look): Point[] | null {
  const from = hero.position;
  const [left, top, size] = [Math.round(from.x) - reach, Math.round(from.y) - reach, (2 * reach) / apart + 1];
  const table = new RoadTable(size, size);
  for (let cx = 0; cx < size; cx++)
    for (let cy = 0; cy < size; cy++) table.set(new RoadNode(left + cx * apart, top + cy * apart, cx, cy));
  const nodeAt = ({ x, y }: Point): RoadNode | null =>
    table.get(Math.round((x - left) / apart), Math.round((y - top) / apart)) ?? null;
  const isFree = (node: RoadNode | null): boolean => {
    if (node?.value === UNKNOWN)
      node.value = MapHelper.isPassablePoint(centre(node), centre(node), hero) ? FREE : BLOCKED;
    return node?.value === FREE;
  };
  const goal = points.findLast((point, i) => isFree(nodeAt(point)) || (i === points.length - 1 && nodeAt(point)));
  if (!goal) return null;
  const seeker = new AStarRoadSeeker(table);
  seeker.setRoadNodePassCondition(isFree);
  seeker.setPathOptimize(PathOptimize.better);
  const end = nodeAt(goal);
  // If somebody stands at the very end, the hero goes beside him.
  const found = isFree(end) ? seeker.seekPath(nodeAt(from), end) : seeker.seekPath2(nodeAt(from), end);
  const way = seeker.getOptimizePath(found).map(centre);
  const first = way.findLastIndex((place, i) => i && MapHelper.isPassablePoint(from, place, hero));
  return first > 0 ? [...way.slice(first), ...points.slice(points.indexOf(goal))] : null;
}

export const centre = ({ px, py }: RoadNode): Point => ({ x: px, y: py });
