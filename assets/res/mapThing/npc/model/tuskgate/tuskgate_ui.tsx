/*
 * Builds the tuskgate NPC figure with a size of 220 by 262.
 */
import { npc } from '../../../figures';

export default npc('tuskgate', [220, 262]);
