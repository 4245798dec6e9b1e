/*
 * Frames the campaign's two pages in one window: the view switches them through the stack in
 * `viewStack` and gets the energy display.
 */
import { PageStack, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignMainView } from '#src/game/modules/campaign/view/CampaignMainView';

const $ = slots(CampaignMainView);

export default prefab(
  <Window name="CampaignMainView" money={[$.energy]}>
    <CampaignMainView />
    <PageStack paths={['ui/campaign/campaignPage', 'ui/campaign/restPage']} slot={$.viewStack} />
  </Window>,
);
