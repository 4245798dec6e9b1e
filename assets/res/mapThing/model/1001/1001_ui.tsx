/*
 * Builds hero 1001 from large pictures, 120 wide and 166 high at rest.
 */
import { hero } from '../../figures';

export default hero(1001, [120, 166], 'large/');
