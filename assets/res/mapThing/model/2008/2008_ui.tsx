/*
 * Builds model 2008 from large pictures; shots leave it 68 above the foot.
 */
import { monster } from '../../figures';

export default monster(2008, [110, 136], 'large/');
