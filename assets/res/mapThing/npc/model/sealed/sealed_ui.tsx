/*
 * Builds the sealed NPC figure with a size of 320 by 258.
 */
import { npc } from '../../../figures';

export default npc('sealed', [320, 258]);
