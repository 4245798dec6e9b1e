import { App } from '../../../../App';
import type { Point } from '../../../../engine/node/space';
import { Logger } from '../../../../framework/log/Logger';
import { angleOf } from '../../base/UnitBody';
import { UnitState } from '../../base/UnitState';
import type { VoCharacter } from '../../VoCharacter';
import type { Actor } from './Actor';
import { MovementQueue } from './MovementQueue';

/** A unit stands still only after so long without a target: the next one is on its way. */
const REST_DELAY = 200;
const ARRIVAL_SPARE = 100;
const ARRIVED = 1;

/** Walks a unit along the lines that the server gives, each at its own speed. */
export class ServerWalk {
  readonly queue = new MovementQueue();
  /** Server time from which it has been marking time; 0 while it walks. Who stands there already waits for the arrival. */
  private idleSince = 0;

  constructor(private readonly unit: Actor<VoCharacter>) {}

  get isMoving(): boolean {
    return !this.queue.isEmpty();
  }
  get target(): Point | null {
    return this.queue.current?.target ?? null;
  }

  /** Without a usable speed it's there at once. */
  go(target: Point, speed: number, arrivalTime: number): void {
    if (speed > 0 && Number.isFinite(speed)) {
      this.queue.enqueue(target, speed);
      this.idleSince = arrivalTime + ARRIVAL_SPARE;
      return;
    }
    this.stop();
    this.unit.setPosition(target);
  }

  /** Another order often follows at once, so it doesn't stand still yet. */
  stop(): void {
    this.queue.clear();
    this.idleSince = 0;
    Logger.logBusiness('停止所有移动指令', this.unit.data.handler);
  }

  update(dt: number): void {
    const { unit, queue } = this;
    if (unit.isDie()) return;
    const move = queue.current ?? queue.next();
    if (!move) return this.rest();
    const { target, speed } = move;
    const { x, y } = unit.node;
    const offset = { x: target.x - x, y: target.y - y };
    const distance = Math.hypot(offset.x, offset.y);
    const step = speed * dt;
    if (distance >= ARRIVED) {
      this.idleSince = 0;
      unit.direction = angleOf(offset);
      this.showWalk();
    }
    if (distance > step && distance >= ARRIVED) {
      unit.setPosition({ x: x + (offset.x / distance) * step, y: y + (offset.y / distance) * step });
      return;
    }
    unit.setPosition(target);
    if (!queue.next()) unit.footState = UnitState.idle;
  }

  private showWalk(): void {
    const { unit } = this;
    if (unit.state !== UnitState.walk && !unit.attackIng && unit.state !== UnitState.attack && !unit.data.isAbsorb)
      unit.state = UnitState.walk;
    if (!unit.data.isAbsorb) unit.footState = UnitState.walk;
  }
  private rest(): void {
    if (this.unit.state !== UnitState.walk) {
      this.idleSince = 0;
      return;
    }
    const now = App.TimeManager.serverTimeMs;
    this.idleSince ||= now;
    if (now - this.idleSince > REST_DELAY) this.unit.state = UnitState.idle;
  }

  /** Puts the unit on a point that it's bound for. False if it isn't. */
  snapTo(point: Point, tolerance = 30): boolean {
    if (!this.queue.hasTargetPosition(point, tolerance)) return false;
    this.stop();
    this.unit.setPosition(point);
    return true;
  }
}
