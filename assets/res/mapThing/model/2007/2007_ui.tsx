/*
 * Builds model 2007 from ordinary pictures; shots leave it at (56, 70).
 */
import { monster } from '../../figures';

export default monster(2007, [168, 140]);
