/*
 * Builds the minedoor NPC figure with a size of 308 by 226.
 */
import { npc } from '../../../figures';

export default npc('minedoor', [308, 226]);
