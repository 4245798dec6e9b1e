/*
 * Builds model 2261 from ordinary pictures; shots leave it 60 above the foot.
 */
import { monster } from '../../figures';

export default monster(2261, [134, 120]);
