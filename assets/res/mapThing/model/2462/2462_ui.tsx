/*
 * Builds model 2462 from ordinary pictures; shots leave it at (34, 57).
 */
import { monster } from '../../figures';

export default monster(2462, [102, 114]);
