/*
 * Builds the moongate NPC figure with a size of 232 by 256.
 */
import { npc } from '../../../figures';

export default npc('moongate', [232, 256]);
