/*
 * Builds model 2306 from large pictures; shots leave it 86 above the foot.
 */
import { monster } from '../../figures';

export default monster(2306, [128, 172], 'large/');
