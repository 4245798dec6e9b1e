/*
 * Builds hero 1003 from large pictures, 102 wide and 172 high at rest.
 */
import { hero } from '../../figures';

export default hero(1003, [102, 172], 'large/');
