/*
 * Builds model 2461 from ordinary pictures; shots leave it at (44, 100).
 */
import { monster } from '../../figures';

export default monster(2461, [132, 200]);
