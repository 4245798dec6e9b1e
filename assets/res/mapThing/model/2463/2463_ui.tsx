/*
 * Builds model 2463 from ordinary pictures; shots leave it at (30, 38).
 */
import { monster } from '../../figures';

export default monster(2463, [90, 76]);
