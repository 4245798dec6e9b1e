import { CFG_PropId_Const as Prop } from '../../../../../../config/newCfg/core/CFG_PropId_Const';
import { BComponent } from '../../../../../component/base/BComponent';
import type { AssetComp } from '../../../../commonComp/prices/AssetComp';
import { showOwned } from './showOwned';

/** In the menu: the player's score in the campaign, and the strength that he has left for it. */
export class CampaignFunNode extends BComponent {
  scoreAw!: AssetComp;
  powerAw!: AssetComp;

  protected override onLoad(): void {
    showOwned(this.scoreAw, Prop.SparkExpScore);
    showOwned(this.powerAw, Prop.sparkExpeditionEnergy);
  }
}
