/*
 * Builds hero 1021 from large pictures, 116 wide and 236 high at rest.
 */
import { hero } from '../../figures';

export default hero(1021, [116, 236], 'large/');
