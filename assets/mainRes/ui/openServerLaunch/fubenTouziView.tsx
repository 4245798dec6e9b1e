/*
 * Shows two dice above a full-window touch block. Their placing comes from the DICE constant
 * shared with the side window, so both layouts stay aligned when that constant changes; just the
 * two face slots are set here.
 */
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FubenTouziView } from '#src/game/modules/boxBag/view/side/FubenTouziView';
import { FillWindow } from '#src/manager/views/FillWindow';
import { DICE, Dice } from '../boxBag/side';

/**
 * The view's dice array must have entries 0 and 1, one for each face.
 */
const $ = slots(FubenTouziView);

/** The dice lie exactly where those of the window do. */
export default prefab(
  <node name="fubenTouziView">
    <FubenTouziView />
    <node name="block">
      <FillWindow />
      <TouchBlock />
    </node>
    <Dice {...DICE} faces={[$.dice[0]!, $.dice[1]!]} />
  </node>,
);
