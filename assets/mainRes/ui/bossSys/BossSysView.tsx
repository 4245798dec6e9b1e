/*
 * Frames the boss window: a full-size stack of two pages with side tabs against the left edge. The
 * pages are named by prefab path instead of being imported, so moving or renaming either prefab
 * means changing its string here too.
 */
import { FILL, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ViewStack } from '#src/game/component/lists/ViewStack';
import { BossSysView } from '#src/game/modules/bossSys/view/BossSysView';

const $ = slots(BossSysView);

export default prefab(
  <Window name="BossSysView">
    <BossSysView />
    <node name="pages" size={[1366, 768]}>
      <Widget margins={FILL} />
      <ViewStack prefabPaths={['ui/bossSys/BossSysPage', 'ui/bossSys/CrossBossPage']} slot={$.pages} />
    </node>
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.tabs} />
    </node>
  </Window>,
);
