/*
 * Builds model 2201 from ordinary pictures; shots leave it 76 above the foot.
 */
import { monster } from '../../figures';

export default monster(2201, [130, 152]);
