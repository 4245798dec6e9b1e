/*
 * Builds hero 1005 from large pictures, 144 wide and 174 high at rest.
 */
import { hero } from '../../figures';

export default hero(1005, [144, 174], 'large/');
