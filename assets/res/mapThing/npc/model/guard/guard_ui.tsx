/*
 * Builds the guard from large pictures, 188 wide and 178 high.
 */
import { npc } from '../../../figures';

export default npc('guard', [188, 178], 'large/');
