/*
 * Builds model 3003 from ordinary pictures; shots leave it at (60, 65).
 */
import { monster } from '../../figures';

export default monster(3003, [180, 130]);
