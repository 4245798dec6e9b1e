/*
 * Builds the second cut-in, from the numbers 1002 and 206.
 */
import { cutIn } from '../../cutIn';

export default cutIn(2, 1002, 206);
