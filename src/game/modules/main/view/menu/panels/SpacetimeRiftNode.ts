/*
 * Shows the remaining rewarded runs as SpacetimeRiftMgr counts them, once on loading and again
 * when the player's TeamDungeonCount changes.
 */
import { GameEvent } from '../../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../../../engine/components/Label';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';

/** In the menu: how often the rift still rewards the player today. */
export class SpacetimeRiftNode extends BComponent {
  rewLab!: Label;

  protected override onLoad(): void {
    // This event reports the player's other properties too, so the id is checked first.
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => id === Prop.TeamDungeonCount && this.updateContent());
    this.updateContent();
  }

  private updateContent(): void {
    this.rewLab.string = String(neighbours.SpacetimeRiftMgr.getRewRemainCount());
  }
}
