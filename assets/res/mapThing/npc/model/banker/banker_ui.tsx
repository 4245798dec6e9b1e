/*
 * Builds the banker from large pictures, 106 wide and 200 high.
 */
import { npc } from '../../../figures';

export default npc('banker', [106, 200], 'large/');
