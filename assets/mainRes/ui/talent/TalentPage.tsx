/*
 * Frames the talent screens: a window with a backdrop and money, a stack of two pages, and side
 * tabs held to the left edge. The pages are given as path strings, so moving a view means changing
 * its path here too.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TalentPage } from '#src/game/modules/talent/view/TalentPage';

const $ = slots(TalentPage);

export default prefab(
  <Window name="talentPage" money={[$.money]} backdropSlot={$.backdrop} backdrop="texture/ui/bigBg/bg_tf_001">
    <TalentPage />
    <PageStack paths={['ui/newTalent/NewTalentView', 'ui/talent/CollectionView']} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.bar} />
    </node>
  </Window>,
);
