/*
 * Frames the soul celebration window: a backdrop, two pages named by their prefab paths and a
 * column of side tabs, all steered by SoulCelebrationMainView.
 */
import { Backdrop, PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCelebrationMainView } from '#src/game/modules/soulCelebration/view/SoulCelebrationMainView';

const $ = slots(SoulCelebrationMainView);

/**
 * Page paths are plain strings, so moving a page's prefab means changing them here too.
 */
export default prefab(
  <Window name="soulCelebrationMainView" money={[$.money[0]!, $.money[1]!]}>
    <SoulCelebrationMainView />
    <Backdrop frame="texture/ui/bigBg/bg_lhqd_bj_001" pathSlot={$.back} />
    <PageStack
      paths={['ui/soulCelebration/soulTreasurePage', 'ui/soulCelebration/soulCelebrationRmbPage']}
      slot={$.pages}
    />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
