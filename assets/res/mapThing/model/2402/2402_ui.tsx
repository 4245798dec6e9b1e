/*
 * Builds model 2402 from large pictures; shots leave it 83 above the foot.
 */
import { monster } from '../../figures';

export default monster(2402, [122, 166], 'large/');
