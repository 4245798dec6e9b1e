/*
 * Builds model 2062 from ordinary pictures; shots leave it at (34, 44).
 */
import { monster } from '../../figures';

export default monster(2062, [102, 88]);
