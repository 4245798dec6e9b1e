import type { Graphics } from '../../../engine/components/Graphics';
import type { Point } from '../../../engine/node/space';
import { MapRoadUtils } from './MapRoadUtils';
import { PathFindingAgent } from './PathFindingAgent';

type Side = 'left' | 'up' | 'right' | 'down';

/** Where four cells meet. Its links follow the border between ground and obstacles. Counts in cells from the upper left. */
class ObstacleCorner {
  readonly links: Partial<Record<Side, ObstacleCorner>> = {};
  /** Links that are part of a line already. */
  readonly connected = new Set<Side>();

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}
type CornerTable = Map<string, ObstacleCorner>;

/** A straight piece of the border, in map pixels. */
export interface ObstacleLine {
  readonly start: Point;
  readonly end: Point;
}

interface Neighbour {
  readonly step: readonly [x: number, y: number];
  readonly opposite: Side;
  /** The cells on both sides of the way there. */
  readonly cells: readonly [readonly [x: number, y: number], readonly [x: number, y: number]];
}

const NEIGHBOURS: Readonly<Record<Side, Neighbour>> = {
  left: {
    step: [-1, 0],
    opposite: 'right',
    cells: [
      [-1, -1],
      [-1, 0],
    ],
  },
  up: {
    step: [0, 1],
    opposite: 'down',
    cells: [
      [-1, 0],
      [0, 0],
    ],
  },
  right: {
    step: [1, 0],
    opposite: 'left',
    cells: [
      [0, 0],
      [0, -1],
    ],
  },
  down: {
    step: [0, -1],
    opposite: 'up',
    cells: [
      [-1, -1],
      [0, -1],
    ],
  },
};
const SIDES = Object.entries(NEIGHBOURS) as [Side, Neighbour][];

const COLOR = 0xff5ad2;
const WIDTH = 10;
const DOT = 5;

/** Blocked cells and everything beyond the map. */
const isOutside = (cx: number, cy: number): boolean =>
  (PathFindingAgent.instance.getRoadNode(cx, cy)?.value ?? 1) === 1;

/** Shows testers where the path finding sees an end of the ground. */
export class ObstacleEdgeUtils {
  /** All corners at which ground and obstacles meet, linked along the border, and those of the last row and column. */
  static getEdge(): CornerTable {
    const { col, row } = MapRoadUtils.instance;
    const table: CornerTable = new Map();
    for (let y = 0; y <= row; y++) {
      for (let x = 0; x <= col; x++) {
        const around = [isOutside(x, y), isOutside(x - 1, y), isOutside(x - 1, y - 1), isOutside(x, y - 1)];
        const isLast = x === col || y === row;
        if (isLast || new Set(around).size > 1) ObstacleEdgeUtils.saveLeftDownCornerQuadData(x, y, table);
      }
    }
    return table;
  }

  /** Corners come row by row: each one finds those before it. */
  static saveLeftDownCornerQuadData(x: number, y: number, table: CornerTable): void {
    const corner = new ObstacleCorner(x, y);
    table.set(`${x}_${y}`, corner);
    for (const [side, { step, opposite, cells }] of SIDES) {
      const other = table.get(`${x + step[0]}_${y + step[1]}`);
      const [a, b] = cells.map(([dx, dy]) => isOutside(x + dx, y + dy));
      if (!other || a === b) continue;
      corner.links[side] = other;
      other.links[opposite] = corner;
    }
  }

  /** Takes the corners out of straight runs. Turns stay, and corners at which two obstacles touch. */
  static optimizeEdge(table: CornerTable): void {
    for (const [key, { links }] of table) {
      const { left, right, up, down } = links;
      const isLevel = left && right && !(up && down);
      const isUpright = up && down && !(left && right);
      if (isLevel) {
        left.links.right = right;
        right.links.left = left;
      } else if (isUpright) {
        up.links.down = down;
        down.links.up = up;
      }
      if (isLevel || isUpright) table.delete(key);
    }
  }

  /** Each link once. */
  static getEdgeLine(table: CornerTable): ObstacleLine[] {
    const lines: ObstacleLine[] = [];
    for (const corner of table.values()) {
      for (const [side, { opposite }] of SIDES) {
        const other = corner.links[side];
        if (!other || corner.connected.has(side)) continue;
        lines.push({ start: placeOf(corner), end: placeOf(other) });
        other.connected.add(opposite);
      }
    }
    return lines;
  }

  static getObstacleEdge(): ObstacleLine[] {
    const table = ObstacleEdgeUtils.getEdge();
    ObstacleEdgeUtils.optimizeEdge(table);
    return ObstacleEdgeUtils.getEdgeLine(table);
  }

  static showObstacleEdge(drawing: Graphics): void {
    const table = ObstacleEdgeUtils.getEdge();
    ObstacleEdgeUtils.optimizeEdge(table);
    drawing.clear();
    for (const { start, end } of ObstacleEdgeUtils.getEdgeLine(table)) drawing.line([start, end], WIDTH, COLOR);
    for (const corner of table.values()) {
      const { x, y } = placeOf(corner);
      drawing.circle(x, y, DOT, COLOR);
    }
  }
}

function placeOf({ x, y }: ObstacleCorner): Point {
  const { nodeWidth, nodeHeight, row } = MapRoadUtils.instance;
  return { x: x * nodeWidth, y: (row - y) * nodeHeight };
}
