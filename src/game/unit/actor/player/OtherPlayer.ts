/*
 * Moves a server-led hero along his `walk` each frame unless the map is paused, he sleeps or is
 * imprisoned; a blow under way keeps its state on stopping.
 */
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import { Player } from './Player';

/** Another player: he goes where the server says. */
export class OtherPlayer extends Player {
  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause() || this.sleep || this.isImprisoned()) return;
    super.update(dt);
    this.walk?.update(dt);
  }

  override stopMove(): void {
    this.stopNavMove();
    this.stopServerMovement();
    if (!this.isDie() && !this.attackIng) this.state = UnitState.idle;
  }
}
