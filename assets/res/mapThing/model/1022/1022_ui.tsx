/*
 * Builds hero 1022 from large pictures, 158 wide and 200 high at rest.
 */
import { hero } from '../../figures';

export default hero(1022, [158, 200], 'large/');
