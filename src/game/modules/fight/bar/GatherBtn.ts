/*
 * Keeps the last spot announced by SHOW_GATHER_BUTTON and hands it to GatherController when the
 * player clicks.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { Unit } from '../../../unit/base/Unit';
import { GatherController } from '../auto/GatherController';

/** Shows itself while the hero stands beside something that he can gather. */
export class GatherBtn extends BComponent {
  btn!: UIButton;
  private spot: Unit | null = null;

  protected override onLoad(): void {
    this.btn.node.active = false;
    this.btn.setOnClick(() => GatherController.instance.onStartGather(this.spot), this);
    this.listen(GameEvent.SHOW_GATHER_BUTTON, (isShown, spot) => {
      // Stored even when the button is being hidden, so a click passes on the spot of the latest
      // event, which may be null.
      this.spot = spot;
      this.btn.node.active = isShown;
    });
  }
}
