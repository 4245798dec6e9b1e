/*
 * Builds the merchant NPC figure at 108 by 190, passing 'large/'.
 */
import { npc } from '../../../figures';

export default npc('merchant', [108, 190], 'large/');
