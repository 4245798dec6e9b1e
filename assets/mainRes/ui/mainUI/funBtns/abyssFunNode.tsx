import { Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { AbyssFunNode } from '#src/game/modules/main/view/menu/panels/AbyssFunNode';
import { EDGE, Line } from './Line';

const time = slots(CustomTimeLab);

const $ = slots(AbyssFunNode);

export default prefab(
  <node name="abyssFunNode">
    <AbyssFunNode />
    <Line y={14} slot={$.labLv} />
    <node x={EDGE} y={-14} anchor={[1, 0.5]}>
      <CustomTimeLab isUseHtml={false} slot={$.cusTimeLb} />
      <Rich look="fieldSmall" color="body" anchor={[1, 0.5]} slot={time.lab} />
    </node>
  </node>,
);
