/*
 * Builds model 3009 from ordinary pictures; shots leave it 73 above the foot.
 */
import { monster } from '../../figures';

export default monster(3009, [128, 146]);
