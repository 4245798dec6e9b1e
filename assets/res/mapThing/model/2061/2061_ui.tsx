/*
 * Builds model 2061 from ordinary pictures; shots leave it 122 above the foot.
 */
import { monster } from '../../figures';

export default monster(2061, [158, 244]);
