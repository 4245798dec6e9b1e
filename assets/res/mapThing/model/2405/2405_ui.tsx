/*
 * Builds model 2405 from large pictures; shots leave it at (90, 166).
 */
import { monster } from '../../figures';

export default monster(2405, [270, 332], 'large/');
