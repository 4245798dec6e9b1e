/*
 * Builds model 1000 from ordinary pictures; shots leave it at (38, 80).
 */
import { monster } from '../../figures';

export default monster(1000, [114, 160]);
