/*
 * Builds model 2163 from ordinary pictures; shots leave it 50 above the foot.
 */
import { monster } from '../../figures';

export default monster(2163, [92, 100]);
