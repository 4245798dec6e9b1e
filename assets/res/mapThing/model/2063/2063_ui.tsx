/*
 * Builds model 2063 from ordinary pictures; shots leave it at (26, 52).
 */
import { monster } from '../../figures';

export default monster(2063, [78, 104]);
