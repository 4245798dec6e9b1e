/*
 * Builds the cabin from ordinary pictures, 360 wide and 318 high.
 */
import { npc } from '../../../figures';

export default npc('cabin', [360, 318]);
