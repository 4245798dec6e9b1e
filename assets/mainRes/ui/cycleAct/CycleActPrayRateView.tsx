import { Chance, Dialog, List, Picture } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActPrayRateCell, CycleActPrayRateView } from '#src/game/modules/cycleAct/view/rankViews';

const $ = slots(CycleActPrayRateView);
const cell = slots(CycleActPrayRateCell);

const rates = prefab(
  <node name="rates" size={[760, 150]}>
    <CycleActPrayRateCell />
    <Picture frame="row" size={[760, 144]} />
    <node name="things" size={[0, 120]}>
      <Layout kind="row" gapX={10} resize="container" />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <Chance slot={cell.things[i]!} />
      ))}
    </node>
  </node>,
  CycleActPrayRateCell,
);

export default prefab(
  <node name="CycleActPrayRateView" size={[1366, 768]}>
    <CycleActPrayRateView />
    <Dialog size={[820, 560]} title="祈愿概率" closes>
      <List cell={rates} size={[760, 470]} y={-26} slot={$.list} />
    </Dialog>
  </node>,
);
