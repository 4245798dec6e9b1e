/*
 * Gives the shared beast panels the texts of the dragon fight and two lines, for the owning server
 * and for the slayer.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignDragonCom } from '#src/game/modules/campaign/view/CampaignDragonCom';
import { beastPanels, Line } from './beastPanels';

const $ = slots(CampaignDragonCom);

export default prefab(
  beastPanels('CampaignDragonCom', <CampaignDragonCom />, $, {
    what: '击杀神圣神龙，获得龙城归属！',
    lines: [<Line text="归属:" slot={$.serverLab} />, <Line text="屠龙者:" slot={$.slayerLab} />],
    drops: '归属阵营每日可获得：',
  }),
);
