/*
 * A ring on the ground under a selected unit. SelectedCom gets the Graphics to draw on, and the
 * node flattens the drawing to 0.45 of its height.
 */
import { Graphics } from '#src/engine/components/Graphics';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectedCom } from '#src/game/unit/shadow/SelectedCom';

const $ = slots(SelectedCom);

export default prefab(
  <node name="selectedCom">
    <SelectedCom />
    <node name="ring" scaleY={0.45}>
      <Graphics slot={$.ring} />
    </node>
  </node>,
);
