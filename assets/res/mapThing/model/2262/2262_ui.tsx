/*
 * Builds model 2262 from ordinary pictures; shots leave it at (34, 44).
 */
import { monster } from '../../figures';

export default monster(2262, [102, 88]);
