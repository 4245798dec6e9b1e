/*
 * Builds the alchemist from large pictures, 106 wide and 212 high.
 */
import { npc } from '../../../figures';

export default npc('alchemist', [106, 212], 'large/');
