/*
 * Builds model 2451 from large pictures; shots leave it 218 above the foot.
 */
import { monster } from '../../figures';

export default monster(2451, [302, 436], 'large/');
