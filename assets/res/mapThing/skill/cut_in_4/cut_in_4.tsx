/*
 * Builds the fourth cut-in, from the numbers 1004 and 196.
 */
import { cutIn } from '../../cutIn';

export default cutIn(4, 1004, 196);
