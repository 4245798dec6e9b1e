/*
 * Lays out a dialog with a list of items and two buttons, one to arrange the bag and one to
 * arrange and use.
 */
import { Button, Dialog, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagArrangeUseView } from '#src/game/modules/equipment/view/BagArrangeUseView';
import row from './arrangeStepItem';

const $ = slots(BagArrangeUseView);

/**
 * Four rows take 4 × 84 + 3 × 6 = 354 of the 384 high list, so a fifth shows partly and the rest
 * has to be scrolled to.
 */
export default prefab(
  <node name="bagArrangeUseView" size={[1366, 768]}>
    <BagArrangeUseView />
    <Dialog
      title="背包整理使用"
      size={[560, 560]}
      closes
      foot={[
        <Button name="arrangeBtn" label="整理背包" x={-110} y={48} slot={$.arrangeBtn} />,
        <Button name="useBtn" kind="gold" label="整理并使用" x={110} y={48} slot={$.useBtn} />,
      ]}
    >
      <List cell={row} size={[480, 384]} y={18} gap={6} thumb slot={$.list} />
    </Dialog>
  </node>,
);
