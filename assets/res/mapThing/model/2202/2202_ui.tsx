/*
 * Builds model 2202 from ordinary pictures; shots leave it 84 above the foot.
 */
import { monster } from '../../figures';

export default monster(2202, [118, 168]);
