import { Graphics } from '../../../../engine/components/Graphics';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { UnitState } from '../../base/UnitState';
import type { VoHero } from '../../VoHero';
import { Actor } from '../base/Actor';
import { FootprintManager } from './FootprintManager';

/** Pixels from one print to the next. */
const STRIDE = 30;

/** How closely the end of the free way is looked for. */
const MOST_TRIES = 10;
const CLOSE_ENOUGH = 5;
const ASIDE = Math.PI / 12;

const ROAD = 0x65b4ff;
const ROAD_DOT = 10;

const along = ({ x, y }: Point, direction: Point, distance: number): Point => ({
  x: x + direction.x * distance,
  y: y + direction.y * distance,
});
function turned({ x, y }: Point, angle: number): Point {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

/** The ground under a hero: what he leaves on it, and where he could go. */
export abstract class PlayerSteps extends Actor<VoHero> {
  private footprintEnabled = true;
  private footprintDistance = STRIDE;
  private lastFootprint: Point | null = null;
  private isLeftFoot = false;
  private drawnRoad: Node | null = null;

  // Footprints

  /** Nobody is betrayed by his steps while he can't be seen. */
  protected updateFootprintSystem(): void {
    if (this.state !== UnitState.walk || !this.footprintEnabled || !this.node.opacity) return;
    const { lastFootprint: last } = this;
    const { x, y } = this.node;
    if (last && Math.hypot(x - last.x, y - last.y) < this.footprintDistance) return;
    this.lastFootprint = { x, y };
    this.isLeftFoot = !this.isLeftFoot;
    FootprintManager.instance.createFootprint(this.lastFootprint, this.direction, this.isLeftFoot);
  }
  enableFootprint(): void {
    this.footprintEnabled = true;
  }
  disableFootprint(): void {
    this.footprintEnabled = false;
  }
  setFootprintDistance(pixels: number): void {
    this.footprintDistance = pixels;
  }
  /** He begins with the left foot again. */
  resetFootprintSystem(): void {
    this.lastFootprint = null;
    this.isLeftFoot = false;
  }

  // Free ground

  isPositionWalkable(point: Point): boolean {
    return MapHelper.isPassablePoint(this.position, point, this);
  }

  /** In a direction of length 1: all the way, else as far as it goes, else a little to one side. */
  findWalkablePosition(from: Point, direction: Point, distance: number): Point | null {
    const straight = along(from, direction, distance);
    if (this.isPositionWalkable(straight)) return straight;
    const nearer = this.findLongestWalkableDistance(from, direction, distance);
    if (nearer) return nearer;
    const aside = [ASIDE, -ASIDE].map((angle) => along(from, turned(direction, angle), distance));
    return aside.find((point) => this.isPositionWalkable(point)) ?? null;
  }
  findLongestWalkableDistance(from: Point, direction: Point, distance: number): Point | null {
    let [near, far] = [0, distance];
    let best: Point | null = null;
    for (let i = 0; i < MOST_TRIES && far - near >= CLOSE_ENOUGH; i++) {
      const middle = (near + far) / 2;
      const point = along(from, direction, middle);
      if (this.isPositionWalkable(point)) {
        best = point;
        near = middle;
      } else far = middle;
    }
    return best;
  }

  /** For testers: the way that he's on. */
  drawRoad(): void {
    this.drawnRoad?.destroy();
    this.drawnRoad = null;
    if (!this.roadNodeArr.length || !this.node.parent) return;
    this.drawnRoad = this.node.parent.addChild(new Node('graphicsNode'));
    const graphics = this.drawnRoad.addComponent(Graphics);
    for (const { px, py } of this.roadNodeArr) graphics.circle(px, py, ROAD_DOT, ROAD);
  }
}
