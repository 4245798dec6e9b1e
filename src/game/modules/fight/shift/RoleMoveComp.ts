/*
 * Pulls a unit step by step towards a goal, and leaves it where it stands when the pull ends.
 */
import { GameController } from '../../../control/GameController';
import { HeroManager } from '../../../unit/team/HeroManager';
import { MathUtils } from '../../../utils/MathUtils';
import { RoleDashComp } from './RoleDashComp';

const ARRIVED = 3;

/** Somebody pulls the unit to a place. The player can hold against it with the stick. */
export class RoleMoveComp extends RoleDashComp {
  protected override update(dt: number): void {
    const { unit, targetPos } = this;
    // The step is left out, so the pull doesn't work against the player's steering.
    if (unit.isMainPlayer() && (HeroManager.instance.isSteered || !GameController.instance.isCanControlPlayer()))
      return;
    const next = this.after(dt);
    // Having gone far enough isn't sufficient, since the player may have walked elsewhere
    // meanwhile; the goal must also be within 3 pixels.
    const hasArrived = this.isFar(next) && MathUtils.getDistance(unit.position, targetPos) <= ARRIVED;
    if (hasArrived || !this.isFree(next)) this.onOver();
    else this.go(next);
  }

  override onOver(): void {
    this.end(this.callback);
  }
  override stop(): void {
    this.end(this.callback);
  }
}
