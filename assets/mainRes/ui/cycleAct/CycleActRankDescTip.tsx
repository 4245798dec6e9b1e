/*
 * Lays out a dialog with a rich text line above a list of things and what they are worth. The view
 * component is mounted on the root, and the slots made from its class join the label and the list
 * to it. The cells come from a prefab of their own, typed by ScoredThing, which the list takes as
 * its cell.
 */
import { Dialog, ItemCell, List, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagItemText } from '#src/game/modules/commonComp/cells/BagItemText';
import { CycleActRankDescTip, ScoredThing } from '#src/game/modules/cycleAct/view/rankViews';

const $ = slots(CycleActRankDescTip);
const cell = slots(ScoredThing);
/**
 * Two components share a cell: ScoredThing receives the BagItemText through cell.thing, and that
 * one receives the icon and the label through these slots.
 */
const thing = slots(BagItemText);

/**
 * The label starts at x 20 and may grow 66 wide, so it ends at 86, the right edge of the 172 wide
 * cell.
 */
const scored = prefab(
  <node name="scored" size={[172, 84]}>
    <ScoredThing />
    <node size={[172, 84]}>
      <BagItemText slot={cell.thing} />
      <ItemCell size={74} x={-46} slot={thing.bagItem} />
      <Text text="=" look="itemName" color="note" x={6} />
      <Text look="field" x={20} anchor={[0, 0.5]} maxWidth={66} slot={thing.labPro} />
    </node>
  </node>,
  ScoredThing,
);

/**
 * Four cells of 172 with three gaps of 6 take 706 of the list's 712, so a wider cell or gap would
 * no longer fit in four columns.
 */
export default prefab(
  <node name="CycleActRankDescTip" size={[1366, 768]}>
    <CycleActRankDescTip />
    <Dialog size={[780, 270]} title="积分说明" closes>
      <Rich color="body" y={56} maxWidth={700} align="center" slot={$.descLab} />
      <List cell={scored} columns={4} gap={6} size={[712, 96]} y={-50} slot={$.list} />
    </Dialog>
  </node>,
);
