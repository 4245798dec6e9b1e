/*
 * Builds the sixth cut-in, from the numbers 1006 and 192.
 */
import { cutIn } from '../../cutIn';

export default cutIn(6, 1006, 192);
