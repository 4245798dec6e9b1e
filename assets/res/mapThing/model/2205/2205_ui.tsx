/*
 * Builds model 2205 from large pictures; shots leave it 78 above the foot.
 */
import { monster } from '../../figures';

export default monster(2205, [194, 156], 'large/');
