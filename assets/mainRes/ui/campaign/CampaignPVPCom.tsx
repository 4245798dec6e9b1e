/*
 * Builds the campaign's duel overlay from the arena's shared duel panels.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignPVPCom } from '#src/game/modules/campaign/view/CampaignPVPCom';
import { duelPanels } from '../arena/duelPanels';

export default prefab(duelPanels('CampaignPVPCom', <CampaignPVPCom />, slots(CampaignPVPCom)));
