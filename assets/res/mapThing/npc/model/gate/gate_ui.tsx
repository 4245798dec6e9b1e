/*
 * Builds the gate from ordinary pictures, 224 wide and 254 high.
 */
import { npc } from '../../../figures';

export default npc('gate', [224, 254]);
