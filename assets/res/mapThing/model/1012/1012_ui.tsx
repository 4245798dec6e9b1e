/*
 * Builds hero 1012 from large pictures, 146 wide and 204 high at rest.
 */
import { hero } from '../../figures';

export default hero(1012, [146, 204], 'large/');
