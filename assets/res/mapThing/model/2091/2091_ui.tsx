/*
 * Builds model 2091 from ordinary pictures, with the extra paramNode for a glow.
 */
import { monster } from '../../figures';

export default monster(2091, [102, 86], '', true);
