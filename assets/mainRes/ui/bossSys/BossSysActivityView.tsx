/*
 * Frames the three boss pages in a window with long side tabs. The pages are named by path rather
 * than imported, so moving or renaming one means changing its path here.
 */
import { LongTabs, PageStack, Picture, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BossSysActivityView } from '#src/game/modules/bossSys/view/BossSysActivityView';

const $ = slots(BossSysActivityView);

/**
 * Money slots go in from last to first. The two lines, 80 apart, divide the three tabs.
 */
export default prefab(
  <Window name="BossSysActivityView" money={[2, 1, 0].map((i) => $.money[i]!)}>
    <BossSysActivityView />
    <PageStack
      paths={['ui/emblem/EmblemPage', 'ui/bossSys/BossFirstKillPage', 'ui/bossSys/BossKillRechargePage']}
      slot={$.pages}
    />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <LongTabs kind="side" size={[180, 260]} x={-6} y={154} slot={$.tabs} />
      {[0, 1].map((i) => (
        <Picture name="line" frame="divider" size={[160, 2]} x={-6} y={208 - i * 80} nodeSlot={$.lines[i]} />
      ))}
    </node>
  </Window>,
);
