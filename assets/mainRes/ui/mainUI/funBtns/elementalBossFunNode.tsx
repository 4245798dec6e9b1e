/*
 * A captioned line with a time in words below it. The node around the time has its own slot, so
 * ElementalBossFunNode can handle the time apart from the line.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ElementalBossFunNode } from '#src/game/modules/main/view/menu/panels/ElementalBossFunNode';
import { Line, TimeLine } from './Line';

const $ = slots(ElementalBossFunNode);

export default prefab(
  <node name="elementalBossFunNode">
    <ElementalBossFunNode />
    <Line y={14} text="当前:" slot={$.themeLab} />
    <node name="time" slot={$.timeNode}>
      <TimeLine timeFormat={TimeFormat.Words} slot={$.cusTimeLb} />
    </node>
  </node>,
);
