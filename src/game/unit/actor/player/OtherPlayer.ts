import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import { ServerWalk } from '../base/ServerWalk';
import { Player } from './Player';

/** Another player: he goes where the server says. */
export class OtherPlayer extends Player {
  private readonly walk = new ServerWalk(this);

  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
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
  override stopMove(): void {
    this.stopServerMovement();
    if (!this.isDie() && !this.attackIng) this.state = UnitState.idle;
  }
}
