/*
 * The display over an elite unit, with a name colour of its own.
 */
import { UnitInfo } from '#kit/units';
import { prefab } from '#src/engine/prefab/prefab';

export default prefab(<UnitInfo name="EliteInfoCom" size={[104, 12]} nameColor="level" />);
