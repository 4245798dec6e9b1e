/*
 * Builds model 3008 from ordinary pictures; shots leave it 80 above the foot.
 */
import { monster } from '../../figures';

export default monster(3008, [148, 160]);
