/*
 * Lays out the won end of a campaign battle: sound, the shared Ending scenery and a stack of
 * result pages. CampaignResultWin reaches hero, land, title and pages through the slots, and the
 * tap area above them takes the closing tap.
 */
import { Ending, FILL, TapArea } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ViewSound } from '#src/game/component/buttons/ViewSound';
import { ViewStack } from '#src/game/component/lists/ViewStack';
import { CampaignResultWin } from '#src/game/modules/campaign/view/CampaignResultWin';
import materials from './MaterialFubenResultPage';
import { WON } from './pages';

const $ = slots(CampaignResultWin);

/**
 * WON fills indices 0 to 4, so materials is page 5; a page added to WON would shift it.
 */
export default prefab(
  <node name="CampaignResultWin" size={[1366, 768]}>
    <CampaignResultWin />
    <Widget margins={FILL} />
    <ViewSound soundStr="fubenshengli" />
    <Ending isWon heroSlot={$.hero} landSlot={$.land} titleSlot={$.title} hint="点击任意统计收益" />
    <node name="pages" slot={$.pagesNode}>
      <ViewStack prefabs={[...WON, materials]} slot={$.pages} />
    </node>
    <TapArea slot={$.closeMaskBtn} />
  </node>,
);
