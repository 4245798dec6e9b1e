/*
 * Builds model 2151 from large pictures; shots leave it 197 above the foot.
 */
import { monster } from '../../figures';

export default monster(2151, [320, 394], 'large/');
