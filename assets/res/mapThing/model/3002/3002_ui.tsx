/*
 * Builds model 3002 from ordinary pictures; shots leave it 64 above the foot.
 */
import { monster } from '../../figures';

export default monster(3002, [136, 128]);
