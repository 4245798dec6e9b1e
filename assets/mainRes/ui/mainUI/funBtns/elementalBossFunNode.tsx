import { Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ElementalBossFunNode } from '#src/game/modules/main/view/menu/panels/ElementalBossFunNode';
import { EDGE, Line } from './Line';

const time = slots(CustomTimeLab);

const $ = slots(ElementalBossFunNode);

export default prefab(
  <node name="elementalBossFunNode">
    <ElementalBossFunNode />
    <Line y={14} text="当前:" slot={$.themeLab} />
    <node name="time" slot={$.timeNode}>
      <node x={EDGE} y={-14} anchor={[1, 0.5]}>
        <CustomTimeLab timeFormat={TimeFormat.Words} isUseHtml={false} slot={$.cusTimeLb} />
        <Rich look="fieldSmall" color="body" anchor={[1, 0.5]} slot={time.lab} />
      </node>
    </node>
  </node>,
);
