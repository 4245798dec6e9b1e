/*
 * Shows a die above a full-window touch block, so that touches do not reach the board meanwhile.
 * The die's position is the sum of the board's offset and the die's place on the dice page: 7 + 5
 * = 12 and 16 - 70 = -54. Size and angle are repeated as well, so a change there has to be made
 * here too.
 */
import { PathPicture } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TouziView } from '#src/game/modules/openServerLaunch/view/TouziView';
import { FillWindow } from '#src/manager/views/FillWindow';

/**
 * Just the die is reached by the view; the block works without a slot.
 */
const $ = slots(TouziView);

/** The die lies exactly where that of the board does. */
export default prefab(
  <node name="TouziView">
    <TouziView />
    <node name="block">
      <FillWindow />
      <TouchBlock />
    </node>
    <PathPicture name="die" size={[138, 155]} x={12} y={-54} angle={-7} slot={$.die} />
  </node>,
);
