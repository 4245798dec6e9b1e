/*
 * Builds model 2002 from ordinary pictures; shots leave it 61 above the foot.
 */
import { monster } from '../../figures';

export default monster(2002, [124, 122]);
