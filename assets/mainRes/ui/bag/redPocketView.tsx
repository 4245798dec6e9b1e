/*
 * Lays out the red packet dialog: a fixed picture on the left, and on the right a value and a text
 * in one column around x 60, with a rich description below. RedPocketView fills the three through
 * its slots.
 */
import { Dialog, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RedPocketView } from '#src/game/modules/bag/view/RedPocketView';

const $ = slots(RedPocketView);

export default prefab(
  <node name="redPocketView" size={[1366, 768]}>
    <RedPocketView />
    <Dialog size={[560, 360]} title="红包">
      <Picture frame="image/item/red_packet" size={[110, 110]} x={-170} y={-6} />
      <Text text="价值" look="small" x={60} y={84} />
      <Text look="itemName" color="level" scale={1.6} x={60} y={44} slot={$.titleLab} />
      <Text look="itemName" color="gain" x={60} y={-12} maxWidth={330} slot={$.txtLab} />
      <Rich y={-110} slot={$.descLab} />
    </Dialog>
  </node>,
);
