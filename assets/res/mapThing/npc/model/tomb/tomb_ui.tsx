/*
 * Builds the tomb NPC figure with a size of 326 by 232.
 */
import { npc } from '../../../figures';

export default npc('tomb', [326, 232]);
