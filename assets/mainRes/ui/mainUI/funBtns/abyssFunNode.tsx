/*
 * A value with a time below it. The line has no caption, so the value may take the full width of
 * 124.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssFunNode } from '#src/game/modules/main/view/menu/panels/AbyssFunNode';
import { Line, TimeLine } from './Line';

const $ = slots(AbyssFunNode);

export default prefab(
  <node name="abyssFunNode">
    <AbyssFunNode />
    <Line y={14} slot={$.labLv} />
    <TimeLine slot={$.cusTimeLb} />
  </node>,
);
