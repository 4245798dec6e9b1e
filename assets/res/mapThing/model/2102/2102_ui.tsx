/*
 * Builds model 2102 from ordinary pictures; shots leave it 77 above the foot.
 */
import { monster } from '../../figures';

export default monster(2102, [146, 154]);
