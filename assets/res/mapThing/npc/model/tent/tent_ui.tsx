/*
 * Builds the tent NPC figure with a size of 216 by 202.
 */
import { npc } from '../../../figures';

export default npc('tent', [216, 202]);
