/*
 * Builds the weapon draw's result window through the shared drawResult.
 */
import { drawResult } from '../skill/drawResult';

export default drawResult('NWeaponLotteryResultView', 'weapon');
