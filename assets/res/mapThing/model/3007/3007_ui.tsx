/*
 * Builds model 3007 from ordinary pictures; shots leave it at (60, 50).
 */
import { monster } from '../../figures';

export default monster(3007, [180, 100]);
