import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';
import { CampaignMgr } from '../model/CampaignMgr';

/** After a fight the player sees the cell where it was, unless he leaves the game. */
export function returnToWar(): void {
  const campaign = CampaignMgr.instance;
  AutoAttackController.instance.stopAutoAttack(false);
  if (App.acModel && neighbours.MainUIControler?.isEnterGameFinish)
    App.ViewManager.show(ViewId.CAMPAIGN_VIEW, [campaign.curGrid]);
  campaign.curGrid = -1;
}
