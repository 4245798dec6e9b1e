/*
 * Builds hero 1014 from large pictures, 156 wide and 176 high at rest.
 */
import { hero } from '../../figures';

export default hero(1014, [156, 176], 'large/');
