/*
 * Builds hero 1023 from large pictures, 176 wide and 204 high at rest.
 */
import { hero } from '../../figures';

export default hero(1023, [176, 204], 'large/');
