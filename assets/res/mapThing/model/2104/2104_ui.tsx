/*
 * Builds model 2104 from large pictures; shots leave it 86 above the foot.
 */
import { monster } from '../../figures';

export default monster(2104, [118, 172], 'large/');
