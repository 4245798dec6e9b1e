import { UnitInfo } from '#kit/units';
import { prefab } from '#src/engine/prefab/prefab';

export default prefab(<UnitInfo name="BossInfoCom" width={150} height={14} fill="enemy" color="heading" />);
