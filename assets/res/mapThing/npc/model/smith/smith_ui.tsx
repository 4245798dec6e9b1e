/*
 * Builds the smith NPC figure at 154 by 160, passing 'large/'.
 */
import { npc } from '../../../figures';

export default npc('smith', [154, 160], 'large/');
