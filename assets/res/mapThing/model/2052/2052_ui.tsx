/*
 * Builds model 2052 from large pictures; shots leave it 173 above the foot.
 */
import { monster } from '../../figures';

export default monster(2052, [304, 346], 'large/');
