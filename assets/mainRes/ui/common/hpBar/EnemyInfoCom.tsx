import { Text } from '#kit';
import { UnitInfo } from '#kit/units';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { InfoCom } from '#src/game/unit/info/InfoCom';

const $ = slots(InfoCom);

export default prefab(
  <UnitInfo
    name="EnemyInfoCom"
    width={78}
    height={10}
    fill="enemy"
    texts={<Text look="field" color="level" y={54} slot={$.countLab} />}
  />,
);
