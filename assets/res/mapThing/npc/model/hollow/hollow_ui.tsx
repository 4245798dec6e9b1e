/*
 * Builds the hollow from ordinary pictures, 284 wide and 244 high.
 */
import { npc } from '../../../figures';

export default npc('hollow', [284, 244]);
