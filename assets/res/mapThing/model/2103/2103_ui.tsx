/*
 * Builds model 2103 from ordinary pictures; shots leave it 68 above the foot.
 */
import { monster } from '../../figures';

export default monster(2103, [136, 136]);
