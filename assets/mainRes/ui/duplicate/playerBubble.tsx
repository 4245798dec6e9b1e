/*
 * Draws a speech bubble whose words sit on the same node as the Typewriting component; at most 230
 * wide in a 260 wide bubble, they keep 15 free at either side.
 */
import { Picture, Rich } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { Typewriting } from '#src/game/unit/shadow/Typewriting';

export default prefab(
  <node name="playerBubble" size={[260, 92]}>
    <Picture frame="speech" size={[260, 92]} />
    <node name="lblTxt" y={6}>
      <Typewriting />
      <Rich look="small" color="paper" maxWidth={230} lineHeight={24} align="center" />
    </node>
  </node>,
);
