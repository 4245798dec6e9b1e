/*
 * Builds model 2003 from ordinary pictures; shots leave it at (48, 73).
 */
import { monster } from '../../figures';

export default monster(2003, [144, 146]);
