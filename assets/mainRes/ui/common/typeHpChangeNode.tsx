/*
 * The strong blow from flying, with a plate behind its words.
 */
import { strong } from './flying';

export default strong(true);
