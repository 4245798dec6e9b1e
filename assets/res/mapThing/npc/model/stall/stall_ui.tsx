/*
 * Builds the stall NPC figure with a size of 208 by 188.
 */
import { npc } from '../../../figures';

export default npc('stall', [208, 188]);
