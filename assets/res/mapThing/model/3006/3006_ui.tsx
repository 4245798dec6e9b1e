/*
 * Builds model 3006 from ordinary pictures; shots leave it at (48, 83).
 */
import { monster } from '../../figures';

export default monster(3006, [144, 166]);
