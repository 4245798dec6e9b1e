/*
 * Builds model 2203 from large pictures; shots leave it 86 above the foot.
 */
import { monster } from '../../figures';

export default monster(2203, [130, 172], 'large/');
