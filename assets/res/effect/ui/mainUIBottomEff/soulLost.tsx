/*
 * Builds violet souls that rise from the screen's lower edge.
 */
import { souls } from './souls';

export default souls('soulLost', 0xa45cff, true);
