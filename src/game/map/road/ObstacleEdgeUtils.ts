import type { Graphics } from '../../../engine/components/Graphics';
import type { Point } from '../../../engine/node/space';
import { MapRoadUtils } from './MapRoadUtils';
import { PathFindingAgent } from './PathFindingAgent';

/** A straight piece of the border between ground and obstacles, in map pixels. */
export interface ObstacleLine {
  readonly start: Point;
  readonly end: Point;
}

const COLOR = 0xff5ad2;
const WIDTH = 10;
const DOT = 5;

/** Blocked cells and everything beyond the map. */
const isOutside = (cx: number, cy: number): boolean => PathFindingAgent.instance.getRoadNode(cx, cy)?.value !== 0;

/** Shows testers where the path finding sees an end of the ground. */
export class ObstacleEdgeUtils {
  /** As few lines as possible: they end only at turns, and where two obstacles touch at a corner. */
  static getObstacleEdge(): ObstacleLine[] {
    const { col, row } = MapRoadUtils.instance;
    const lines: ObstacleLine[] = [];
    // Whether there is a border on the right of a corner, and below it. Corners count from the upper left.
    const right = (x: number, y: number): boolean => isOutside(x, y - 1) !== isOutside(x, y);
    const below = (x: number, y: number): boolean => isOutside(x - 1, y) !== isOutside(x, y);
    const isCrossing = (x: number, y: number): boolean =>
      right(x, y) && right(x - 1, y) && below(x, y) && below(x, y - 1);
    for (let y = 0; y <= row; y++)
      for (let x = 0; x < col; x++) {
        if (!right(x, y)) continue;
        const first = x;
        while (x + 1 < col && right(x + 1, y) && !isCrossing(x + 1, y)) x++;
        lines.push({ start: corner(first, y), end: corner(x + 1, y) });
      }
    for (let x = 0; x <= col; x++)
      for (let y = 0; y < row; y++) {
        if (!below(x, y)) continue;
        const first = y;
        while (y + 1 < row && below(x, y + 1) && !isCrossing(x, y + 1)) y++;
        lines.push({ start: corner(x, first), end: corner(x, y + 1) });
      }
    return lines;
  }

  static showObstacleEdge(drawing: Graphics): void {
    drawing.clear();
    for (const { start, end } of ObstacleEdgeUtils.getObstacleEdge()) {
      drawing.line([start, end], WIDTH, COLOR);
      for (const { x, y } of [start, end]) drawing.circle(x, y, DOT, COLOR);
    }
  }
}

function corner(x: number, y: number): Point {
  const { nodeWidth, nodeHeight, row } = MapRoadUtils.instance;
  return { x: x * nodeWidth, y: (row - y) * nodeHeight };
}
