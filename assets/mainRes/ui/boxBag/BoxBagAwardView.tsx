/*
 * Lists the clear rewards in a dialog, in two titled blocks of the same build.
 */
import { Dialog, Heading, ItemCell, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BoxBagAwardCell, BoxBagAwardView, BoxBagPrizeCell } from '#src/game/modules/boxBag/view/BoxBagAwardView';

const $ = slots(BoxBagAwardView);
const kind = slots(BoxBagAwardCell);
const prize = slots(BoxBagPrizeCell);
const WIDTH = 560;

const prizeCell = prefab(
  <node name="prize" size={[84, 84]}>
    <BoxBagPrizeCell />
    <ItemCell size={80} slot={prize.cell} />
  </node>,
  BoxBagPrizeCell,
);

/**
 * Both blocks use the same kind slots, each bound to the BoxBagAwardCell on its own node. They
 * stand at 110 and 110 - 160 = -50. Six prizes take 6 * 84 + 5 * 10 = 554 of the 560 available, so
 * a wider cell or gap would break the row. The heading starts empty and gets its text through
 * titleLab.
 */
export default prefab(
  <node name="BoxBagAwardView" size={[1366, 768]}>
    <BoxBagAwardView />
    <Dialog size={[640, 420]} title="通关奖励" closes>
      {[0, 1].map((i) => (
        <node name="kind" y={110 - i * 160}>
          <BoxBagAwardCell slot={$.kinds[i]!} />
          <Heading text="" width={WIDTH} x={-WIDTH / 2} slot={kind.titleLab} />
          <List size={[WIDTH, 96]} y={-72} columns={6} gap={10} cell={prizeCell} slot={kind.list} />
        </node>
      ))}
    </Dialog>
  </node>,
);
