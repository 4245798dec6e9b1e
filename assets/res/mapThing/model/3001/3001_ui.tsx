/*
 * Builds model 3001 from ordinary pictures; shots leave it 64 above the foot.
 */
import { monster } from '../../figures';

export default monster(3001, [164, 128]);
