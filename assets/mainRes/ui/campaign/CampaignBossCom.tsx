/*
 * Gives the shared beast panels the texts of the boss fight and one line, for the server that
 * holds it.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignBossCom } from '#src/game/modules/campaign/view/CampaignBossCom';
import { beastPanels, Line } from './beastPanels';

const $ = slots(CampaignBossCom);

export default prefab(
  beastPanels('CampaignBossCom', <CampaignBossCom />, $, {
    what: '击杀首领，获得领地归属权',
    lines: [<Line text="归属:" slot={$.serverLab} />],
    drops: '击杀首领归属即可获得:',
  }),
);
