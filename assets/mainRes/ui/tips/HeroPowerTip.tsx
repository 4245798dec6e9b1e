/*
 * Shows the old and the new power on one toast, with an arrow between them. The old number is
 * anchored at its right end and the new one at its left, so both grow away from the arrow and stay
 * 20 from its centre.
 */
import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroPowerTip } from '#src/game/modules/tips/view/HeroPowerTip';

const $ = slots(HeroPowerTip);

/** How strong the hero was, and how strong he is now. */
export default prefab(
  <node name="HeroPowerTip">
    <HeroPowerTip />
    <Picture name="body" frame="toast" size={[560, 48]} nodeSlot={$.body}>
      <Text text="战力变化" look="toast" color="heading" x={-120} />
      <Text look="itemName" color="body" x={12} anchor={[1, 0.5]} slot={$.oldnum} />
      <Picture frame="arrow-down" angle={90} x={32} />
      <Text look="itemName" color="gain" x={52} anchor={[0, 0.5]} slot={$.num} />
    </Picture>
  </node>,
);
