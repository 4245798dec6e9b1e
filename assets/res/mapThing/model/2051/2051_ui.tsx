/*
 * Builds model 2051 from large pictures; shots leave it 164 above the foot.
 */
import { monster } from '../../figures';

export default monster(2051, [364, 328], 'large/');
