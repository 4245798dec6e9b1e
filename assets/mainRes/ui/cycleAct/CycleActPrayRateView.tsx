/*
 * Shows the chances of a wish as rows of items. The view fills the list, and CycleActPrayRateCell
 * fills the items of its row.
 */
import { Cells, Chance, Dialog, List, Picture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagItemText } from '#src/game/modules/commonComp/cells/BagItemText';
import { CycleActPrayRateCell, CycleActPrayRateView } from '#src/game/modules/cycleAct/view/rankViews';

const $ = slots(CycleActPrayRateView);
const cell = slots(CycleActPrayRateCell);

/**
 * Chance brings its own node, so nothing has to be wrapped around it.
 */
const wish = prefab(<Chance />);
/**
 * The background is 6 lower than the row, which leaves a gap between rows though the list has none
 * set.
 */
const rates = prefab(
  <node name="rates" size={[760, 150]}>
    <CycleActPrayRateCell />
    <Picture frame="row" size={[760, 144]} />
    <Cells of={BagItemText} cell={wish} size={[740, 120]} gap={10} slot={cell.things} />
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
