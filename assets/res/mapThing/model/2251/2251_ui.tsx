/*
 * Builds model 2251 from large pictures; shots leave it 187 above the foot.
 */
import { monster } from '../../figures';

export default monster(2251, [484, 374], 'large/');
