/*
 * Builds model 2361 from ordinary pictures; shots leave it 73 above the foot.
 */
import { monster } from '../../figures';

export default monster(2361, [136, 146]);
