/*
 * The display over an ordinary enemy, with a count above it that stays hidden until it is needed.
 */
import { Text } from '#kit';
import { UnitInfo } from '#kit/units';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { InfoCom } from '#src/game/unit/info/InfoCom';

const $ = slots(InfoCom);

export default prefab(
  <UnitInfo name="EnemyInfoCom" size={[78, 10]}>
    <Text look="field" color="level" y={54} active={false} slot={$.countLab} />
  </UnitInfo>,
);
