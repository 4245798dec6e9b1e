/*
 * Builds the ice cave from ordinary pictures, 312 wide and 234 high.
 */
import { npc } from '../../../figures';

export default npc('icecave', [312, 234]);
