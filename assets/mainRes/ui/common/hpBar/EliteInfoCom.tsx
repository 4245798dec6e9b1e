import { UnitInfo } from '#kit/units';
import { prefab } from '#src/engine/prefab/prefab';

export default prefab(<UnitInfo name="EliteInfoCom" width={104} height={12} fill="enemy" color="level" />);
