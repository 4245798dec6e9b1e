/*
 * Frames the pet pages in one window, with a stack of pages and the side tabs that go with them.
 * PetView holds the slots of both and of the three money fields.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GrowthKind } from '#src/game/modules/commonComp/notices/TzTipsCom';
import { PetView } from '#src/game/modules/pet/view/PetView';
import { PlanTips } from '../Activity/planTips';

const $ = slots(PetView);
/**
 * Names become paths such as ui/pet/PetInfoPage. They are plain strings, so the type checker
 * misses a renamed prefab.
 */
const PAGES = ['PetInfoPage', 'PetFightView', 'PetSummonPage', 'PetExploreView'];

export default prefab(
  <Window
    name="PetPage"
    money={[0, 1, 2].map((i) => $.money[i]!)}
    backdropSlot={$.backdrop}
    backdrop="texture/ui/bigBg/bg_cw_001"
  >
    <PetView />
    <PageStack paths={PAGES.map((page) => `ui/pet/${page}`)} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
    <PlanTips kind={GrowthKind.Pet} />
  </Window>,
);
