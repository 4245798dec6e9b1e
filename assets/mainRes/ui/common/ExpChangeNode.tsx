/*
 * A white number with a dark rim that rises beside the unit.
 */
import { gain } from './flying';

export default gain('ExpChangeNode', 0xffffff, 0x2a2140);
