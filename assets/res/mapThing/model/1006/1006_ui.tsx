/*
 * Builds hero 1006 from large pictures, 160 wide and 192 high at rest.
 */
import { hero } from '../../figures';

export default hero(1006, [160, 192], 'large/');
