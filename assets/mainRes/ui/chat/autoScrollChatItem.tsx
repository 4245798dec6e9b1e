/*
 * Leaves the whole layout to the shared ticker, given 36 and 18.
 */
import { ticker } from './ticker';

export default ticker(36, 18);
