/*
 * Builds model 3004 from ordinary pictures; shots leave it at (50, 56).
 */
import { monster } from '../../figures';

export default monster(3004, [150, 112]);
