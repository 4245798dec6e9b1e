/*
 * Builds the librarian from large pictures, 128 wide and 204 high.
 */
import { npc } from '../../../figures';

export default npc('librarian', [128, 204], 'large/');
