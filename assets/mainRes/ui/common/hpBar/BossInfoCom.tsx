import { UnitInfo } from '#kit/units';
import { prefab } from '#src/engine/prefab/prefab';

export default prefab(<UnitInfo name="BossInfoCom" size={[150, 14]} nameColor="heading" />);
