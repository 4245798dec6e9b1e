import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import { entry } from '../../../control/entry';
import { CampaignMgr } from '../model/CampaignMgr';

/** After a fight the player sees the cell where it was, unless he leaves the game. */
export function returnToWar(): void {
  const campaign = CampaignMgr.instance;
  if (App.acModel && entry.isInGame) App.ViewManager.show(ViewId.CAMPAIGN_VIEW, [campaign.curGrid]);
  campaign.curGrid = -1;
}
