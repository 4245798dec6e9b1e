/*
 * Builds the shardgate NPC figure with a size of 248 by 268.
 */
import { npc } from '../../../figures';

export default npc('shardgate', [248, 268]);
