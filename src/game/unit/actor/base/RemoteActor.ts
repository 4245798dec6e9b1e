import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import type { VoCharacter } from '../../VoCharacter';
import { Actor } from './Actor';

/** A unit that only the server moves: monsters and pets. */
export abstract class RemoteActor<Data extends VoCharacter> extends Actor<Data> {
  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
    if (!this.isDie()) this.checkShowBuffHitEffect();
    super.update(dt);
    this.walk?.update(dt);
  }

  checkAndCompleteMovementTo(point: Point, tolerance?: number): boolean {
    return !!this.walk?.snapTo(point, tolerance);
  }
  override stopMove(): void {
    if (!this.attackIng && !this.isDie()) this.state = UnitState.idle;
  }
}
