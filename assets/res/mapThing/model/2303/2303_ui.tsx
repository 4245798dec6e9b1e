/*
 * Builds model 2303 from ordinary pictures; shots leave it 66 above the foot.
 */
import { monster } from '../../figures';

export default monster(2303, [172, 132]);
