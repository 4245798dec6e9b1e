import type { Point } from '../../../../engine/node/space';
import { MoveType } from '../../../camera/CameraController';
import { NavMove3 } from '../../../map/nav/NavMove3';
import type { RoadNode } from '../../../map/road/RoadNode';
import { unit as direct, HeroManager } from '../../team/HeroManager';
import type { MyPlayer } from './MyPlayer';

export type OnArrival = (place: Point | null) => void;

const centre = ({ px, py }: RoadNode): Point => ({ x: px, y: py });
const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Leads the hero to a place: it holds the stick for the player, from corner to corner of the way. */
export class Navigation {
  private path: Point[] = [];
  private onArrival: OnArrival | null = null;
  private readonly seeker = new NavMove3();

  constructor(private readonly hero: MyPlayer) {}

  get isRunning(): boolean {
    return this.path.length > 0;
  }
  getNextWaypoint(): Point | null {
    return this.path[0] ?? null;
  }

  /** False if there's no way. Another place while he's under way changes the way. */
  start(place: Point, onArrival: OnArrival | null, steps?: number): boolean {
    const [corners] = this.seeker.navTo(this.hero, place.x, place.y, steps);
    const here = this.hero.position;
    const path = corners.map(centre).filter((corner) => distance(corner, here) > this.reach);
    if (!corners.length) {
      onArrival?.(null);
      return false;
    }
    this.onArrival?.(here);
    this.onArrival = onArrival;
    this.path = path;
    if (path.length) this.aim();
    else this.end();
    return true;
  }

  /** Close enough to a corner: one step. */
  private get reach(): number {
    return this.hero.data.acModel.getMoveMs();
  }

  private aim(): void {
    const { x, y } = this.hero.position;
    const next = this.path[0]!;
    HeroManager.instance.joyMoveDir = direct({ x: next.x - x, y: next.y - y });
    HeroManager.instance.updateCameraPosition(MoveType.Immediately);
  }

  /** False once he has arrived. */
  atEndOfLine(): boolean {
    if (!this.isRunning) return true;
    while (this.path.length && distance(this.path[0]!, this.hero.position) <= this.reach) this.path.shift();
    if (!this.path.length) {
      this.end();
      return false;
    }
    this.aim();
    return true;
  }

  /** Whoever sent him is told where he is. */
  stop(): void {
    if (this.isRunning) this.end();
  }
  private end(): void {
    this.path = [];
    HeroManager.instance.joyMoveDir = { x: 0, y: 0 };
    this.hero.movementController.resetToIdle();
    const tell = this.onArrival;
    this.onArrival = null;
    tell?.(this.hero.position);
  }
  /** The player takes the stick himself. */
  letGo(): void {
    this.path = [];
    this.onArrival = null;
  }
}
