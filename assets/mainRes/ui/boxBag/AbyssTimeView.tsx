/*
 * Opens a small dialog with the fatigue time beside an hourglass and an explanation below. The
 * explanation wraps at 440, which leaves 40 free on either side of the 520 wide dialog.
 */
import { Dialog, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssTimeView } from '#src/game/modules/boxBag/view/AbyssTimeView';

const $ = slots(AbyssTimeView);

export default prefab(
  <node name="AbyssTimeView" size={[1366, 768]}>
    <AbyssTimeView />
    <Dialog size={[520, 300]} title="疲劳时间" closes>
      <Picture frame="image/large/hourglass" size={[44, 44]} x={-48} y={16} />
      <Text outline="black" color="note" x={-16} y={16} anchor={[0, 0.5]} slot={$.timeLab} />
      <Rich look="body" color="note" align="center" y={-66} maxWidth={440} slot={$.descLab} />
    </Dialog>
  </node>,
);
