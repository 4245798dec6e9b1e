/*
 * Builds model 2006 from ordinary pictures; shots leave it 69 above the foot.
 */
import { monster } from '../../figures';

export default monster(2006, [166, 138]);
