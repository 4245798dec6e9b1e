import { EquipmentCell } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DefenceStrengthPanel } from '#src/game/modules/equipment/upgrade/DefenceStrengthPanel';
import { strengthening } from './strength';

const $ = slots(DefenceStrengthPanel);

export default prefab(
  <node name="defence_strength">
    <DefenceStrengthPanel />
    {strengthening($, '防具替换后，强化等级可无损转移。', { x: 145, y: -238 })}
    {[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => (
      <EquipmentCell x={i < 5 ? -439 : 145} y={228 - (i % 5) * 118} slot={$.cells[i]} />
    ))}
  </node>,
);
