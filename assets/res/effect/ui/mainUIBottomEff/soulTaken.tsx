/*
 * Builds turquoise souls that sink towards the screen's lower edge.
 */
import { souls } from './souls';

export default souls('soulTaken', 0x5cf0d0, false);
