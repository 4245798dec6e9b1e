/*
 * Builds model 2304 from ordinary pictures; shots leave it at (58, 65).
 */
import { monster } from '../../figures';

export default monster(2304, [174, 130]);
