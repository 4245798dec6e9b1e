/*
 * Builds model 2204 from large pictures; shots leave it 81 above the foot.
 */
import { monster } from '../../figures';

export default monster(2204, [112, 162], 'large/');
