import type { Point } from '../../../engine/node/space';
import { RoadNode } from './RoadNode';

const nowhere = (): Point => ({ x: 0, y: 0 });

/**
 * The one place that converts between the three ways to name a place of the current map:
 * - pixels from the lower left corner, y upwards: units, camera, touches;
 * - cells, column from the left and row from the top, from 0: path finding and the matrices (called world points);
 * - grid points, column from the left and row from the bottom, from 1: tables, and what players read.
 */
export class MapRoadUtils {
  private static shared: MapRoadUtils | null = null;

  mapWidth = 0;
  mapHeight = 0;
  nodeWidth = 0;
  nodeHeight = 0;
  row = 0;
  col = 0;

  static get instance(): MapRoadUtils {
    MapRoadUtils.shared ??= new MapRoadUtils();
    return MapRoadUtils.shared;
  }

  get halfNodeWidth(): number {
    return Math.floor(this.nodeWidth / 2);
  }
  get halfNodeHeight(): number {
    return Math.floor(this.nodeHeight / 2);
  }

  /** False between two maps: everything then lies at (0, 0). */
  get isReady(): boolean {
    return this.nodeWidth > 0;
  }

  /** Sizes in pixels. */
  updateMapInfo(mapWidth: number, mapHeight: number, nodeWidth: number, nodeHeight: number): void {
    Object.assign(this, { mapWidth, mapHeight, nodeWidth, nodeHeight });
    this.col = Math.ceil(mapWidth / nodeWidth);
    this.row = Math.ceil(mapHeight / nodeHeight);
  }

  dispose(): void {
    this.mapWidth = this.mapHeight = this.nodeWidth = this.nodeHeight = this.row = this.col = 0;
  }

  getWorldPointByPixel(px: number, py: number): Point {
    if (!this.isReady) return nowhere();
    const { nodeWidth, nodeHeight, row } = this;
    return { x: Math.floor(px / nodeWidth), y: Math.floor((row * nodeHeight - py) / nodeHeight) };
  }

  /** The cell's centre. */
  getPixelByWorldPoint(cx: number, cy: number): Point {
    if (!this.isReady) return nowhere();
    const { nodeWidth, nodeHeight, row } = this;
    return { x: cx * nodeWidth + nodeWidth / 2, y: (row - cy) * nodeHeight - nodeHeight / 2 };
  }

  /** A new record. The one that searches use is the path finding agent's. */
  getNodeByPixel(px: number, py: number): RoadNode {
    const { x, y } = this.getWorldPointByPixel(px, py);
    return this.getNodeByWorldPoint(x, y);
  }

  getNodeByWorldPoint(cx: number, cy: number): RoadNode {
    const { x, y } = this.getPixelByWorldPoint(cx, cy);
    return new RoadNode(x, y, cx, cy);
  }

  getGridPointByWorldPoint(cx: number, cy: number): Point {
    return this.isReady ? { x: cx, y: this.row - cy } : nowhere();
  }

  getWorldPointByGridPoint(gx: number, gy: number): Point {
    return this.isReady ? { x: gx, y: this.row - gy } : nowhere();
  }

  /** The centre of the cell in which a thing of the map's file lies. */
  getGamePixelByTileMapPoint(tx: number, ty: number): Point {
    const { x, y } = this.getWorldPointByPixel(tx, ty);
    return this.getPixelByWorldPoint(x, y);
  }
}

// For the console of testers.
Object.assign(globalThis, { MapRoadUtils });
