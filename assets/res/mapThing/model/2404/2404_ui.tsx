/*
 * Builds model 2404 from large pictures; shots leave it 56 above the foot.
 */
import { monster } from '../../figures';

export default monster(2404, [112, 112], 'large/');
