/*
 * Builds hero 1024 from large pictures, 140 wide and 200 high at rest.
 */
import { hero } from '../../figures';

export default hero(1024, [140, 200], 'large/');
