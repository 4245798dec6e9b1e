/*
 * Builds the house from ordinary pictures, 424 wide and 434 high.
 */
import { npc } from '../../../figures';

export default npc('house', [424, 434]);
