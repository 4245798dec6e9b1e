// The game doesn't use this: the hero walks by `NavMove3`.

import { distance, type Point } from '../../../engine/node/space';
import { Logger } from '../../../framework/log/Logger';
import { MoveType } from '../../camera/CameraController';
import { RoleAttribute } from '../../skill/RoleAttribute';
import type { Unit } from '../../unit/base/Unit';
import { HeroManager } from '../../unit/team/HeroManager';
import { MathUtils } from '../../utils/MathUtils';
import { MapHelper } from '../MapHelper';
import { PathFindingAgent } from '../road/PathFindingAgent';
import type { RoadNode } from '../road/RoadNode';

/** Hears how it goes. */
interface NavMoveReceiver {
  onStartNavMove(): void;
  onStopNavMove(): void;
  onNavMoveSuccess(position: Point): void;
  /** Where the unit walks, in degrees against the clock from the right. */
  onNavMoveDirection(angle: number): void;
}

/** Pixels. */
const MIN_GAP = 1;
const MIN_SPACE = 1;

const towards = (from: Point, to: Point): Point => {
  const length = distance(from, to) || 1;
  return { x: (to.x - from.x) / length, y: (to.y - from.y) / length };
};

/** Finds a way and moves any unit along it, frame by frame. */
export class NavMove {
  private isMoving = false;
  private path: readonly RoadNode[] = [];
  /** The corner that is next. */
  private index = 0;
  private unit: Unit | null = null;
  private speed = 0;
  private destination: Point = { x: 0, y: 0 };
  private spacing = 0;
  private direction: Point = { x: 0, y: 0 };
  private stepTarget: Point = { x: 0, y: 0 };

  constructor(private receiver: NavMoveReceiver | null) {}

  /** `speed` in pixels a second. The shortened way and the whole one. */
  navTo(
    unit: Unit,
    speed: number,
    x: number,
    y: number,
    size: number,
    spacing = 0,
  ): [short: RoadNode[], full: RoadNode[]] {
    Logger.trace('==navTo==', x, y);
    Object.assign(this, { unit, speed, destination: { x, y }, spacing: Math.max(spacing, MIN_SPACE) });
    const found = PathFindingAgent.instance.seekPath2(unit.node.x, unit.node.y, x, y, size);
    if (found[0].length) this.walkByRoad(found[0]);
    else Logger.trace('找不到路');
    return found;
  }

  /** Whoever is steered by hand isn't led. */
  walkByRoad(path: readonly RoadNode[]): void {
    if (this.unit?.isMainPlayer() && HeroManager.instance.isTeamMove) return;
    this.index = 0;
    this.path = path;
    this.walk();
    this.move();
    HeroManager.instance.updateCameraPosition(MoveType.Immediately);
  }

  isNavMove(): boolean {
    return this.isMoving;
  }

  getNextPosition(): Point {
    const corner = this.path[this.index];
    return corner ? { x: corner.px, y: corner.py } : this.destination;
  }

  private get isLast(): boolean {
    return this.index >= this.path.length - 1;
  }

  /** Turns to the next corner. */
  walk(): void {
    if (!this.isLast) this.index++;
    this.aim();
  }
  private aim(): void {
    const { unit } = this;
    if (!unit) return;
    const corner = this.getNextPosition();
    this.direction = towards(unit.position, corner);
    this.stepTarget = this.calculateNextPos(unit.position, this.direction, unit);
    // The last step before a corner ends there, and not behind it.
    if (distance(unit.position, corner) < this.stepLength(this.direction, unit)) this.stepTarget = corner;
  }

  move(): void {
    if (!this.path.length) return this.stop();
    this.isMoving = true;
    this.receiver?.onStartNavMove();
  }

  // Steps

  private stepLength(direction: Point, unit: Unit): number {
    return (RoleAttribute.getMoveSpeed(unit, direction) * RoleAttribute.stepTime) / 1000;
  }

  /** The end of the next step, in whole pixels. */
  calculateNextPos(start: Point, direction: Point, unit: Unit): Point {
    const length = this.stepLength(direction, unit);
    const step = ({ x, y }: Point): Point => ({ x: start.x + x * length, y: start.y + y * length });
    const { x, y } = step(direction);
    const back = (value: number, from: number): number => (value > from ? Math.floor(value) : Math.ceil(value));
    return this.checkAndAdjustPosition(start, { x: back(x, start.x), y: back(y, start.y) }, direction, unit);
  }

  /** Around what is in the way, or not at all. */
  checkAndAdjustPosition(start: Point, end: Point, direction: Point, unit: Unit): Point {
    if (!MapHelper.ground || MapHelper.isPassablePoint(start, end, unit)) return end;
    return this.findSmartMoveDirection(start, direction, unit) ?? start;
  }
  findSmartMoveDirection(start: Point, direction: Point, unit: Unit): Point | null {
    return MapHelper.findSmartMoveDirection(start, direction, unit)?.point ?? null;
  }

  /** Once a frame. False when there is nothing left to do. */
  update(dt: number): false | undefined {
    const { unit } = this;
    if (!this.isMoving) return false;
    if (!unit?.isValidUnit()) return this.arrive(this.stepTarget);
    const corner = this.getNextPosition();
    if (distance(unit.position, corner) <= MIN_GAP) {
      if (this.isLast) return this.arrive(this.stepTarget);
      unit.setPosition(corner);
      this.walk();
    }
    if (distance(unit.position, this.stepTarget) <= this.spacing) {
      if (this.isLast && distance(this.stepTarget, corner) <= this.spacing) return this.arrive(this.stepTarget);
      unit.setPosition(this.stepTarget);
      this.aim();
    }
    this.receiver?.onNavMoveDirection(MathUtils.get2DDirection(this.direction.x, this.direction.y));
    const { x, y } = unit.position;
    const way = towards(unit.position, this.stepTarget);
    const length = Math.min(this.speed * dt, distance(unit.position, this.stepTarget));
    unit.setPosition({ x: x + way.x * length, y: y + way.y * length });
    return undefined;
  }

  /** Whether a unit that somebody else moves has come to its target. One that has strayed is given up. */
  checkMovementComplete(position: Point, target: Point | null, threshold = 1, unit = this.unit): boolean {
    if (!this.isMoving || !target || !unit) return false;
    const left = distance(position, target);
    if (left < this.stepLength(towards(position, target), unit) + MIN_SPACE) return left <= threshold;
    this.arrive(target);
    return false;
  }

  // End

  private arrive(position: Point): false {
    this.stop();
    this.callBackOnNavMoveSuccess(position);
    return false;
  }
  callBackOnNavMoveSuccess(position: Point): void {
    this.receiver?.onNavMoveSuccess(position);
  }

  stop(): void {
    if (!this.isMoving) return;
    this.clear();
    this.receiver?.onStopNavMove();
  }
  private clear(): void {
    this.isMoving = false;
    this.unit = null;
    this.path = [];
  }

  destroy(): void {
    this.clear();
    this.receiver = null;
  }
}
