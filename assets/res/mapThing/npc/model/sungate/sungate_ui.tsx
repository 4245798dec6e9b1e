/*
 * Builds the sungate NPC figure with a size of 224 by 246.
 */
import { npc } from '../../../figures';

export default npc('sungate', [224, 246]);
