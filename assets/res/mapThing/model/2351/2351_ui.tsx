/*
 * Builds model 2351 from large pictures; shots leave it at (172, 195).
 */
import { monster } from '../../figures';

export default monster(2351, [516, 390], 'large/');
