/*
 * Builds model 2001 from ordinary pictures; shots leave it 59 above the foot.
 */
import { monster } from '../../figures';

export default monster(2001, [116, 118]);
