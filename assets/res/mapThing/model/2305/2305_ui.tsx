/*
 * Builds model 2305 from ordinary pictures; shots leave it at (44, 79).
 */
import { monster } from '../../figures';

export default monster(2305, [132, 158]);
