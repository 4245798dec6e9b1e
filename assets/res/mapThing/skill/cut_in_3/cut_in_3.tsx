/*
 * Builds the third cut-in, from the numbers 1003 and 172.
 */
import { cutIn } from '../../cutIn';

export default cutIn(3, 1003, 172);
