/*
 * Builds model 2401 from large pictures; shots leave it 92 above the foot.
 */
import { monster } from '../../figures';

export default monster(2401, [116, 184], 'large/');
