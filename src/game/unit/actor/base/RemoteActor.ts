import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import type { VoCharacter } from '../../VoCharacter';
import { Actor } from './Actor';
import { ServerWalk } from './ServerWalk';

/** A unit that only the server moves: monsters and pets. */
export abstract class RemoteActor<Data extends VoCharacter> extends Actor<Data> {
  private readonly walk = new ServerWalk(this);

  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
    if (!this.isDie()) this.checkShowBuffHitEffect();
    super.update(dt);
    this.walk.update(dt);
  }

  override getNextPosition(): Point | null {
    return this.walk.target;
  }
  override isMoving(): boolean {
    return this.walk.isMoving;
  }
  override setServerMoveTarget(target: Point, speed: number, arrivalTime: number): void {
    super.setServerMoveTarget(target, speed, arrivalTime);
    this.walk.go(target, speed, arrivalTime);
  }
  override stopServerMovement(): void {
    this.walk.stop();
  }
  override isServerMoving(): boolean {
    return this.walk.isMoving;
  }
  checkAndCompleteMovementTo(point: Point, tolerance?: number): boolean {
    return this.walk.snapTo(point, tolerance);
  }
  override stopMove(): void {
    if (!this.attackIng && !this.isDie()) this.state = UnitState.idle;
  }
}
