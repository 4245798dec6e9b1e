/*
 * Builds model 2005 from large pictures; shots leave it 66 above the foot.
 */
import { monster } from '../../figures';

export default monster(2005, [164, 132], 'large/');
