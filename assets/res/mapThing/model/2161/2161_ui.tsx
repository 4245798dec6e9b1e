/*
 * Builds model 2161 from ordinary pictures; shots leave it at (42, 72).
 */
import { monster } from '../../figures';

export default monster(2161, [126, 144]);
