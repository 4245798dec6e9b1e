/*
 * Builds model 2263 from ordinary pictures; shots leave it at (26, 49).
 */
import { monster } from '../../figures';

export default monster(2263, [78, 98]);
