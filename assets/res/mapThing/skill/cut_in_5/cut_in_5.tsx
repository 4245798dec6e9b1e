/*
 * Builds the fifth cut-in, from the numbers 1005 and 174.
 */
import { cutIn } from '../../cutIn';

export default cutIn(5, 1005, 174);
