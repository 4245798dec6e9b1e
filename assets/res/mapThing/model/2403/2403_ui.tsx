/*
 * Builds model 2403 from ordinary pictures; shots leave it at (56, 57).
 */
import { monster } from '../../figures';

export default monster(2403, [168, 114]);
