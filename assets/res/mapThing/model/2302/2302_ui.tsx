/*
 * Builds model 2302 from ordinary pictures; shots leave it at (40, 79).
 */
import { monster } from '../../figures';

export default monster(2302, [120, 158]);
