/*
 * Builds the first cut-in, from the numbers 1001 and 166.
 */
import { cutIn } from '../../cutIn';

export default cutIn(1, 1001, 166);
