import { framework } from '../../../framework/Framework';
import { AROUND, AStarRoadSeeker, type PathOptimize, type PathQuadSeek, type SeekStep } from './AStarRoadSeeker';
import { MapRoadUtils } from './MapRoadUtils';
import type { RoadNode } from './RoadNode';
import { RoadTable } from './RoadTable';

type Matrix = readonly (readonly number[])[];

interface MapSize {
  /** Pixels. */
  readonly mapWidth: number;
  readonly mapHeight: number;
  readonly tileWidth: number;
  readonly tileHeight: number;
  /** Cells. */
  readonly columns: number;
  readonly rows: number;
}

/** Columns that are built at once, and the frames between two slices: a large map doesn't stall the game. */
const SLICE = 20;
const PAUSE = 5;

/** The way into path finding. Its callers speak in map pixels. */
export class PathFindingAgent {
  private static shared: PathFindingAgent | null = null;

  private table: RoadTable | null = null;
  private seeker: AStarRoadSeeker | null = null;
  private matrix: Matrix | null = null;
  private cursor = 0;
  private onComplete: (() => void) | null = null;

  static get instance(): PathFindingAgent {
    PathFindingAgent.shared ??= new PathFindingAgent();
    return PathFindingAgent.shared;
  }

  get roadSeeker(): AStarRoadSeeker | null {
    return this.seeker;
  }

  /** Starts for a map. Searches work at once, over the columns that are built already. `matrix` holds 1 where it is blocked. */
  init(size: MapSize, matrix: Matrix, onComplete: (() => void) | null = null): void {
    this.clear();
    const { mapWidth, mapHeight, tileWidth, tileHeight, columns, rows } = size;
    MapRoadUtils.instance.updateMapInfo(mapWidth, mapHeight, tileWidth, tileHeight);
    this.table = new RoadTable(columns, rows);
    this.matrix = matrix;
    this.onComplete = onComplete;
    this.seeker = new AStarRoadSeeker(this.table);
    framework.timer.frameLoop(PAUSE, this, this.build);
  }

  clear(): void {
    framework.timer.clear(this, this.build);
    this.seeker?.dispose();
    this.table = this.seeker = this.matrix = this.onComplete = null;
    this.cursor = 0;
  }

  private build(): void {
    const { table, matrix } = this;
    if (!table || !matrix) return;
    const end = Math.min(table.columns, this.cursor + SLICE);
    for (let cx = this.cursor; cx < end; cx++) {
      for (let cy = 0; cy < table.rows; cy++) {
        const node = MapRoadUtils.instance.getNodeByWorldPoint(cx, cy);
        node.value = matrix[cy]![cx]!;
        table.set(node);
      }
    }
    this.cursor = end;
    if (end < table.columns) return;
    framework.timer.clear(this, this.build);
    this.seeker?.dispose();
    this.seeker = new AStarRoadSeeker(table); // settings made meanwhile are gone
    const done = this.onComplete;
    this.onComplete = this.matrix = null;
    done?.();
  }

  // Searching

  /** An empty list if there is no way. `size` is the room that the way needs, in pixels. */
  seekPath(startX: number, startY: number, targetX: number, targetY: number, size = 0): RoadNode[] {
    const [start, target] = [this.getRoadNodeByPixel(startX, startY), this.getRoadNodeByPixel(targetX, targetY)];
    return this.seeker?.seekPath(start, target, this.getSeakRadius(size)) ?? [];
  }

  /** The shortened way and the whole one, as near to the target as they get. */
  seekPath2(
    startX: number,
    startY: number,
    targetX: number,
    targetY: number,
    size = 0,
    bodyWidth = 0,
    bodyHeight = 0,
  ): [short: RoadNode[], full: RoadNode[]] {
    if (!this.seeker) return [[], []];
    this.seeker.setSelfBodySize(bodyWidth, bodyHeight);
    let radius = this.getSeakRadius(size);
    if (bodyWidth > 0 && bodyHeight > 0)
      radius = Math.max(radius, this.getSeakRadius(Math.max(bodyWidth / 2, bodyHeight)));
    const [start, target] = [this.getRoadNodeByPixel(startX, startY), this.getRoadNodeByPixel(targetX, targetY)];
    const path = this.seeker.seekPath2(start, target, radius);
    return [this.seeker.getOptimizePath(path), path];
  }

  /** For testers: shows a search step by step. */
  testSeekRoad(
    startX: number,
    startY: number,
    targetX: number,
    targetY: number,
    size: number,
    onStep: (step: SeekStep) => void,
    interval?: number,
  ): void {
    const [start, target] = [this.getRoadNodeByPixel(startX, startY), this.getRoadNodeByPixel(targetX, targetY)];
    this.seeker?.testSeekPathStep(start, target, this.getSeakRadius(size), onStep, interval);
  }

  /** Cells around the way that a body of that size needs free. */
  getSeakRadius(size = 0): number {
    const { halfNodeWidth, halfNodeHeight } = MapRoadUtils.instance;
    const half = Math.min(halfNodeWidth, halfNodeHeight);
    return half ? Math.max(0, Math.ceil((size - half) / (2 * half))) : 0;
  }

  getRoadNodeByPixel(x: number, y: number): RoadNode | null {
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    return this.getRoadNode(cell.x, cell.y);
  }

  getRoadNode(cx: number, cy: number): RoadNode | null {
    return this.table?.get(cx, cy) ?? null;
  }

  /** The eight cells around one, null where the map ends. */
  getRoundRoadNodes(node: RoadNode | null, withItself = false): (RoadNode | null)[] {
    if (!node) return [];
    const around = AROUND.map(([x, y]) => this.getRoadNode(node.cx + x, node.cy + y));
    return withItself ? [node, ...around] : around;
  }

  isArriveBetweenTwoNodes(a: RoadNode | null, b: RoadNode | null): boolean {
    return !!a && !!b && !!this.seeker?.isArriveBetweenTwoNodes(a, b);
  }

  // Settings of the present seeker

  setMaxSeekStep(steps: number): void {
    this.seeker?.setMaxSeekStep(steps);
  }

  setPathOptimize(level: PathOptimize): void {
    this.seeker?.setPathOptimize(level);
  }

  setPathQuadSeek(kind: PathQuadSeek): void {
    this.seeker?.setPathQuadSeek(kind);
  }

  setRoadNodePassCondition(condition: ((node: RoadNode) => boolean) | null): void {
    this.seeker?.setRoadNodePassCondition(condition);
  }
}
