/*
 * Builds model 2362 from ordinary pictures; shots leave it at (34, 44).
 */
import { monster } from '../../figures';

export default monster(2362, [102, 88]);
