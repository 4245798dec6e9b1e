/*
 * Builds model 2301 from large pictures; shots leave it at (68, 50).
 */
import { monster } from '../../figures';

export default monster(2301, [204, 100], 'large/');
