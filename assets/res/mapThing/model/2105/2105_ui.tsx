/*
 * Builds model 2105 from large pictures; shots leave it at (44, 84).
 */
import { monster } from '../../figures';

export default monster(2105, [132, 168], 'large/');
