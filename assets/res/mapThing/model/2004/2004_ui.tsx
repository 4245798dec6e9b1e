/*
 * Builds model 2004 from ordinary pictures; shots leave it at (62, 61).
 */
import { monster } from '../../figures';

export default monster(2004, [186, 122]);
