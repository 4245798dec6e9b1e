/*
 * Builds model 2162 from ordinary pictures; shots leave it at (34, 44).
 */
import { monster } from '../../figures';

export default monster(2162, [102, 88]);
