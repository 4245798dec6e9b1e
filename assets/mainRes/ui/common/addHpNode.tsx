/*
 * A green number with a dark green rim that rises beside the unit.
 */
import { gain } from './flying';

export default gain('addHpNode', 0x30e57c, 0x0b4a2c);
