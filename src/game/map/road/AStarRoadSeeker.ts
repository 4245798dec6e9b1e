import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import type { TimerHandler } from '../../../framework/timer/Timer';
import { OpenList } from './OpenList';
import type { RoadNode } from './RoadNode';
import type { RoadTable } from './RoadTable';

/** How far a found path is shortened. */
export enum PathOptimize {
  none,
  /** Without the nodes in the middle of straight runs. */
  better,
  /** Also across corners that can be seen past. */
  best,
}

export enum PathQuadSeek {
  path_dire_4,
  path_dire_8,
}

export type Offset = readonly [x: number, y: number];

/** Up first, then clockwise: of equal paths, this order decides. */
export const AROUND: readonly Offset[] = [
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
];
const STRAIGHT = AROUND.filter(([x, y]) => !x || !y);
export const COST_STRAIGHT = 10;
const COST_DIAGONAL = 14;

/** What testers see of a search after each step. The way is there when the target is reached. */
export interface SeekStep {
  readonly start: RoadNode;
  readonly target: RoadNode;
  readonly current: RoadNode;
  readonly open: readonly RoadNode[];
  readonly closed: readonly RoadNode[];
  readonly path: readonly RoadNode[] | null;
}

/** Offsets within `radius` steps, without the middle. */
function diamond(radius: number): Offset[] {
  const offsets: Offset[] = [];
  for (let y = -radius; y <= radius; y++)
    for (let x = -radius; x <= radius; x++) if ((x || y) && Math.abs(x) + Math.abs(y) <= radius) offsets.push([x, y]);
  return offsets;
}

/** Finds ways between two cells of the map by A*, with room for a body of some cells around the way. */
export class AStarRoadSeeker {
  protected maxStep = 5000;
  protected optimize = PathOptimize.best;
  private neighbours = AROUND;
  private condition: ((node: RoadNode) => boolean) | null = null;
  protected readonly open = new OpenList();
  private readonly clearances = new Map<number, readonly Offset[]>();
  protected radius = 0;
  /** For each cell, whether the body fits there: 0 not asked yet, 1 yes, 2 no. */
  private fits = new Uint8Array(0);
  private fitsFor = '';
  private lastPath: RoadNode[] = [];
  private body: readonly [width: number, height: number] = [0, 0];
  private stepper: TimerHandler | null = null;

  constructor(protected readonly table: RoadTable) {}

  setMaxSeekStep(steps: number): void {
    this.maxStep = steps;
  }

  setPathOptimize(level: PathOptimize): void {
    this.optimize = level;
  }

  setPathQuadSeek(kind: PathQuadSeek): void {
    this.neighbours = kind === PathQuadSeek.path_dire_4 ? STRAIGHT : AROUND;
  }

  /** Instead of the cells' own values. */
  setRoadNodePassCondition(condition: ((node: RoadNode) => boolean) | null): void {
    this.condition = condition;
    this.fitsFor = '';
  }

  /** Noted only: who asks for a way says how much room it needs. */
  setSelfBodySize(width = 0, height = 0): void {
    const body = [Math.max(0, width), Math.max(0, height)] as const;
    if (body[0] === this.body[0] && body[1] === this.body[1]) return;
    this.body = body;
    Logger.trace('[AStarRoadSeeker] setSelfBodySize', ...body);
  }

  getRoadNode(cx: number, cy: number): RoadNode | null {
    return this.table.get(cx, cy) ?? null;
  }

  // What can be walked on

  isPassNode(node: RoadNode | null | undefined): node is RoadNode {
    if (!node) return false;
    return this.condition ? this.condition(node) : node.value !== 1;
  }

  /** Whether the body of the latest search fits there. */
  isCanPass(node: RoadNode | null | undefined): boolean {
    if (!this.isPassNode(node)) return false;
    if (!this.radius) return true;
    const index = node.cy * this.table.columns + node.cx;
    let answer = this.condition ? 0 : this.fits[index]!;
    if (!answer) {
      answer = this.hasRoom(node, this.getNeighbours(this.radius)!) ? 1 : 2;
      this.fits[index] = answer;
    }
    return answer === 1;
  }

  protected hasRoom(node: RoadNode, room: readonly Offset[]): boolean {
    return room.every(([x, y]) => this.isPassNode(this.table.get(node.cx + x, node.cy + y)));
  }

  /** Offsets of the cells that must be free around the way. Null if it needs no room. */
  getNeighbours(radius: number): readonly Offset[] | null {
    if (!radius) return null;
    let room = this.clearances.get(radius);
    if (!room) this.clearances.set(radius, (room = this.around(radius)));
    return room;
  }

  /** Offsets of all cells that a body of this radius touches besides its own. */
  protected around(radius: number): readonly Offset[] {
    return diamond(radius);
  }

  protected useRadius(radius: number): void {
    this.radius = radius;
    const fitsFor = `${radius} ${this.table.version}`;
    if (!radius || fitsFor === this.fitsFor) return;
    this.fits = new Uint8Array(this.table.columns * this.table.rows);
    this.fitsFor = fitsFor;
  }

  // Searching

  /** From start to target, or an empty list. */
  seekPath(start: RoadNode | null, target: RoadNode | null, radius = 0): RoadNode[] {
    this.useRadius(radius);
    if (!start || !target) return [];
    if (start === target) return [target];
    if (!this.isCanPass(target)) {
      Logger.trace('目标不可达到：', target.cx, target.cy);
      return [];
    }
    return this.search(start, target, this.maxStep) ?? [];
  }

  /** Where the target can't be reached, the way goes to the reached cell that lies nearest to it. */
  seekPath2(start: RoadNode | null, target: RoadNode | null, radius = 0): RoadNode[] {
    this.useRadius(radius);
    if (!start || !target) return [];
    if (start === target) return [target];
    const best: { node: RoadNode | null } = { node: null };
    return this.search(start, target, this.stepsTo(start, target), best) ?? this.seekPath(start, best.node, radius);
  }

  /** How many steps it's worth to look for a target that may be out of reach. */
  protected stepsTo(_start: RoadNode, _target: RoadNode): number {
    return this.maxStep;
  }

  private search(start: RoadNode, target: RoadNode, most: number, best?: { node: RoadNode | null }): RoadNode[] | null {
    const { open } = this;
    open.begin();
    start.g = 0;
    let current = start;
    let steps = 0;
    while (steps <= most) {
      steps++;
      this.expand(current, start, target);
      if (open.isEmpty) break;
      current = open.take();
      if (best && (!best.node || current.h < best.node.h)) best.node = current;
      if (current === target) {
        Logger.trace('找到目标计算步骤为：', steps);
        return (this.lastPath = pathTo(start, target));
      }
      open.close(current);
    }
    Logger.trace('没找到目标计算步骤为：', steps);
    return null;
  }

  /** The way that was found last. */
  getAllSearchPath(): readonly RoadNode[] {
    return this.lastPath;
  }

  /** For testers: searches one step at a time, so that it can be watched. Other searches meanwhile disturb it. */
  testSeekPathStep(
    start: RoadNode | null,
    target: RoadNode | null,
    radius: number,
    onStep: (step: SeekStep) => void,
    interval = 100,
  ): void {
    this.useRadius(radius);
    if (!start || !target || !this.isCanPass(target)) return;
    framework.timer.clear(this.stepper);
    const { open } = this;
    const closed: RoadNode[] = [];
    open.begin();
    start.g = 0;
    let current = start;
    let steps = 0;
    const step = (): void => {
      const isOver = steps++ > this.maxStep;
      if (!isOver) this.expand(current, start, target);
      if (isOver || open.isEmpty) {
        Logger.trace('没找到目标计算步骤为：', steps);
        return framework.timer.clear(this.stepper);
      }
      current = open.take();
      const path = current === target ? pathTo(start, target) : null;
      if (path) {
        Logger.trace('找到目标计算步骤为：', steps);
        framework.timer.clear(this.stepper);
      } else {
        open.close(current);
        closed.push(current);
      }
      onStep({ start, target, current, open: open.nodes, closed, path });
    };
    this.stepper = framework.timer.loop(interval, this, step, null, false);
  }

  /** Not used any more: another one takes its place. */
  dispose(): void {
    framework.timer.clear(this.stepper);
  }

  protected expand(current: RoadNode, start: RoadNode, target: RoadNode): void {
    const { open, table } = this;
    for (const [x, y] of this.neighbours) {
      const node = table.get(current.cx + x, current.cy + y);
      if (!node || node === start || open.isClosed(node) || !this.isCanPass(node)) continue;
      // No corner is cut.
      if (
        x &&
        y &&
        !(this.isPassNode(table.get(current.cx, node.cy)) && this.isPassNode(table.get(node.cx, current.cy)))
      )
        continue;
      this.reach(node, current, current.g + (x && y ? COST_DIAGONAL : COST_STRAIGHT), target);
    }
  }

  /** Notes the way to a cell if it is the first or the cheapest one. */
  protected reach(node: RoadNode, from: RoadNode, g: number, target: RoadNode): void {
    if (this.open.isOpen(node) && g >= node.g) return;
    node.g = g;
    node.h = (Math.abs(target.cx - node.cx) + Math.abs(target.cy - node.cy)) * COST_STRAIGHT;
    node.f = g + node.h;
    node.parent = from;
    this.open.add(node);
  }

  // Shortening

  /** A new list. */
  getOptimizePath(path: readonly RoadNode[]): RoadNode[] {
    const short = [...path];
    if (this.optimize === PathOptimize.none) return short;
    const isEight = this.neighbours === AROUND;
    for (let i = 1; i < short.length - 1; ) {
      if (isStraight(short[i - 1]!, short[i]!, short[i + 1]!, isEight)) short.splice(i, 1);
      else i++;
    }
    if (!isEight || this.optimize === PathOptimize.better) return short;
    for (let i = 0; i < short.length - 2; i++) {
      for (let j = short.length - 1; j >= i + 2; j--) {
        const [x, y] = [Math.abs(short[j]!.cx - short[i]!.cx), Math.abs(short[j]!.cy - short[i]!.cy)];
        if (!x || !y || x === y || !this.isArriveBetweenTwoNodes(short[i]!, short[j]!)) continue;
        short.splice(i + 1, j - i - 1);
        break;
      }
    }
    return short;
  }

  /** Whether a straight walk passes. */
  isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean {
    if (a === b) return false;
    const [dx, dy] = [Math.abs(b.cx - a.cx), Math.abs(b.cy - a.cy)];
    const [sx, sy] = [Math.sign(b.cx - a.cx), Math.sign(b.cy - a.cy)];
    const cell = (step: number): RoadNode | null =>
      dx > dy
        ? this.getRoadNode(a.cx + step * sx, roundDown(a.cy + (step * sy * dy) / dx))
        : this.getRoadNode(roundBack(a.cx, (step * sx * dx) / dy, sx), a.cy + step * sy);
    for (let step = 0; step < Math.max(dx, dy); step++)
      if (!this.isCrossAtAdjacentNodes(cell(step), cell(step + 1))) return false;
    return true;
  }

  /** Whether one step from cell to cell passes. */
  isCrossAtAdjacentNodes(a: RoadNode | null, b: RoadNode | null): boolean {
    if (!a || !b || a === b || !this.isCanPass(a) || !this.isCanPass(b)) return false;
    const [dx, dy] = [b.cx - a.cx, b.cy - a.cy];
    if (Math.abs(dx) > 1 || Math.abs(dy) > 1) return false;
    if (!dx || !dy) return true;
    return this.isPassNode(this.table.get(a.cx, a.cy + dy)) && this.isPassNode(this.table.get(a.cx + dx, a.cy));
  }
}

function pathTo(start: RoadNode, target: RoadNode): RoadNode[] {
  const path = [target];
  for (let node = target; node !== start; ) path.push((node = node.parent!));
  return path.reverse();
}

function isStraight(a: RoadNode, b: RoadNode, c: RoadNode, isEight: boolean): boolean {
  if ((a.cx === b.cx && b.cx === c.cx) || (a.cy === b.cy && b.cy === c.cy)) return true;
  return isEight && ((b.cx - a.cx) / (b.cy - a.cy)) * ((c.cx - b.cx) / (c.cy - b.cy)) === 1;
}

/** An exact half goes to the lower number. */
const roundDown = (value: number): number => {
  const base = Math.floor(value);
  return value - base <= 0.5 ? base : base + 1;
};

/** An exact half goes back towards the start. */
function roundBack(start: number, offset: number, sign: number): number {
  const base = sign > 0 ? Math.floor(start + offset) : Math.ceil(start + offset);
  return Math.abs(offset % 1) <= 0.5 ? base : base + sign;
}
