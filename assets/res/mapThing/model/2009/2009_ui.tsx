/*
 * Builds model 2009 from large pictures; shots leave it 72 above the foot.
 */
import { monster } from '../../figures';

export default monster(2009, [220, 144], 'large/');
