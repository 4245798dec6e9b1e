/*
 * Builds hero 1013 from large pictures, 132 wide and 182 high at rest.
 */
import { hero } from '../../figures';

export default hero(1013, [132, 182], 'large/');
