// The game doesn't use this: its maps have square cells, and `AStarRoadSeeker`.

import type { Point } from '../../../engine/node/space';
import { AStarRoadSeeker, COST_STRAIGHT, type Offset, PathOptimize } from './AStarRoadSeeker';
import type { RoadNode } from './RoadNode';

/** Neighbours in even and odd columns: odd ones lie half a cell lower. */
const NEIGHBOURS: readonly (readonly Offset[])[] = [
  [
    [0, -1],
    [1, -1],
    [1, 0],
    [0, 1],
    [-1, 0],
    [-1, -1],
  ],
  [
    [0, -1],
    [1, 0],
    [1, 1],
    [0, 1],
    [-1, 1],
    [-1, 0],
  ],
];
const MOST_STEPS = 1000;

/** Away from where the walk began, an exact half goes back towards it. */
function roundBack(start: number, offset: number, sign: number): number {
  const base = sign > 0 ? Math.floor(start + offset) : Math.ceil(start + offset);
  return Math.abs(offset % 1) > 0.5 ? base + sign : base;
}

/**
 * Finds ways over hexagonal cells. Beside its column and row each cell has a honey point, in which the six neighbours of
 * every cell lie at the same offsets.
 */
export class AstarHoneycombRoadSeeker extends AStarRoadSeeker {
  protected override maxStep = MOST_STEPS;

  getHoneyPoint({ cx, cy }: RoadNode): Point {
    return { x: cy + Math.ceil(cx / 2), y: cy - Math.floor(cx / 2) };
  }

  getNodeByHoneyPoint(x: number, y: number): RoadNode | null {
    return this.getRoadNode(x - y, Math.floor((x - y) / 2) + y);
  }

  /** Null where the map ends. */
  getRoundNodes({ cx, cy }: RoadNode): (RoadNode | null)[] {
    return NEIGHBOURS[cx & 1]!.map(([x, y]) => this.getRoadNode(cx + x, cy + y));
  }

  /** Counts around the cell as often as it likes. */
  getRoundNodeByIndex(node: RoadNode | null, index: number): RoadNode | null {
    return node && this.getRoundNodes(node)[index % 6]!;
  }

  /** Squares may be crossed in four ways or eight; these cells have six. */
  override setPathQuadSeek(): void {}

  protected override around(radius: number): Offset[] {
    const offsets: Offset[] = [];
    for (let x = -radius; x <= radius; x++)
      for (let y = -radius; y <= radius; y++) if ((x || y) && Math.abs(x - y) <= radius) offsets.push([x, y]);
    return offsets;
  }

  protected override hasRoom(node: RoadNode, room: readonly Offset[]): boolean {
    const { x, y } = this.getHoneyPoint(node);
    return room.every(([dx, dy]) => this.isPassNode(this.getNodeByHoneyPoint(x + dx, y + dy)));
  }

  protected override expand(current: RoadNode, start: RoadNode, target: RoadNode): void {
    for (const node of this.getRoundNodes(current)) {
      if (!node || node === start || this.open.isClosed(node) || !this.isCanPass(node)) continue;
      this.reach(node, current, current.g + COST_STRAIGHT, target);
    }
  }

  /** A target that can't be stood on is worth fewer steps. */
  protected override stepsTo(start: RoadNode, target: RoadNode): number {
    if (this.isCanPass(target)) return this.maxStep;
    return Math.min(this.maxStep, 3 * (Math.abs(target.cx - start.cx) + Math.abs(target.cy - start.cy)));
  }

  // Shortening

  /** The list itself. */
  override getOptimizePath(short: RoadNode[]): RoadNode[] {
    if (this.optimize === PathOptimize.none) return short;
    for (let i = 1; i < short.length - 1; )
      if (this.isStraight(short[i - 1]!, short[i]!, short[i + 1]!)) short.splice(i, 1);
      else i++;
    if (this.optimize === PathOptimize.better) return short;
    for (let i = 0; i < short.length - 2; i++)
      for (let j = short.length - 1; j >= i + 2; j--)
        if (this.isArriveBetweenTwoNodes(short[i]!, short[j]!)) {
          short.splice(i + 1, j - i - 1);
          break;
        }
    return short;
  }

  private isStraight(...nodes: readonly [RoadNode, RoadNode, RoadNode]): boolean {
    const same = (values: readonly number[]): boolean => values.every((value) => value === values[0]);
    const points = nodes.map((node) => this.getHoneyPoint(node));
    return (
      same(nodes.map(({ cx }) => cx)) ||
      (same(nodes.map(({ cy }) => cy)) && same(nodes.map(({ cx }) => cx & 1))) ||
      same(points.map(({ x }) => x)) ||
      same(points.map(({ y }) => y))
    );
  }

  override isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean {
    const [start, end] = [this.getHoneyPoint(a), this.getHoneyPoint(b)];
    const [dx, dy] = [Math.abs(end.x - start.x), Math.abs(end.y - start.y)];
    const [sx, sy] = [Math.sign(end.x - start.x), Math.sign(end.y - start.y)];
    const most = Math.max(dx, dy);
    if (!most) return false;
    const at = (step: number): Point =>
      dx > dy
        ? { x: start.x + step * sx, y: roundBack(start.y, step * sy * (dy / dx), sy) }
        : { x: roundBack(start.x, step * sx * (dx / dy), sx), y: start.y + step * sy };
    for (let step = 0; step < most; step += 2)
      if (!this.isCrossing(end, at(step), at(step + 1), at(step + 2))) return false;
    return true;
  }

  /** Whether a walk over three points passes. The last one counts for nothing if the second is the end. */
  private isCrossing(end: Point, first: Point, middle: Point, last: Point): boolean {
    const isFree = (x: number, y: number): boolean => this.isPassNode(this.getNodeByHoneyPoint(x, y));
    const [a, b] = [this.getNodeByHoneyPoint(first.x, first.y), this.getNodeByHoneyPoint(middle.x, middle.y)];
    if (a === b || !this.isCanPass(a) || !this.isCanPass(b)) return false;
    const [before, after] = [first, last].map(({ x, y }) => ({ x: x - middle.x, y: y - middle.y })) as [Point, Point];
    if ([before.x, before.y, after.x, after.y].some((step) => Math.abs(step) > 1)) return false;
    // Two of the eight points around one aren't its neighbours: the way there leads between two cells.
    const passes = ({ x, y }: Point): boolean => {
      if (x !== -y) return true;
      return isFree(middle.x + x, middle.y) && isFree(middle.x, middle.y + y);
    };
    if (!passes(before)) return false;
    if (middle.x === end.x && middle.y === end.y) return true;
    if (!passes(after)) return false;
    if (first.x === middle.x && middle.x === last.x) return true;
    return isFree(middle.x + before.x + after.x, middle.y + before.y + after.y);
  }
}
