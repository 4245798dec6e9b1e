/*
 * Builds model 2101 from ordinary pictures; shots leave it at (62, 68).
 */
import { monster } from '../../figures';

export default monster(2101, [186, 136]);
