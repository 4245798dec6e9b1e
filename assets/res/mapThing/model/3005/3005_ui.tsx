/*
 * Builds model 3005 from ordinary pictures; shots leave it 51 above the foot.
 */
import { monster } from '../../figures';

export default monster(3005, [184, 102]);
