/*
 * Builds hero 1011 from large pictures, 128 wide and 192 high at rest.
 */
import { hero } from '../../figures';

export default hero(1011, [128, 192], 'large/');
