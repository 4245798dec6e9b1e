/*
 * Builds hero 1004 from large pictures, 158 wide and 196 high at rest.
 */
import { hero } from '../../figures';

export default hero(1004, [158, 196], 'large/');
