/*
 * Builds hero 1002 from large pictures, 114 wide and 206 high at rest.
 */
import { hero } from '../../figures';

export default hero(1002, [114, 206], 'large/');
