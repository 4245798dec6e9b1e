/*
 * A buff icon with its count in the corner and a thin bar for the remaining time below.
 */
import { Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UnitBuffIcon } from '#src/game/unit/base/UnitBuffIcon';

const $ = slots(UnitBuffIcon);
/**
 * The bar starts at minus half this width and is anchored at its left, so that end stays put while
 * the length changes.
 */
const BAR = [26, 3] as const;

export default prefab(
  <node name="UnitBuffIcon" size={[30, 34]}>
    <UnitBuffIcon />
    <Picture size={[30, 30]} y={2} slot={$.icon} />
    <Text look="fieldSmall" color="name" x={14} y={-6} anchor={[1, 0.5]} slot={$.count} />
    <node name="time" size={BAR} y={-15}>
      <ProgressBar slot={$.CDProgressBar} />
      <Picture name="bar" frame="bar-gold" size={BAR} x={-BAR[0] / 2} anchor={[0, 0.5]} />
    </node>
  </node>,
);
