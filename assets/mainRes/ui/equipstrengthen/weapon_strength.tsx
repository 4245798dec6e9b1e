/*
 * Builds the weapon page of strengthening by handing its slots, hint and bag button position to
 * the shared `strengthening` layout.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { WeaponStrengthPanel } from '#src/game/modules/equipment/upgrade/WeaponStrengthPanel';
import { strengthening } from './strength';

export default prefab(
  <node name="weapon_strength">
    <WeaponStrengthPanel />
    {strengthening(slots(WeaponStrengthPanel), '武器替换后，强化等级可无损转移。', { x: 155, y: 243 })}
  </node>,
);
