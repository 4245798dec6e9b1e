/*
 * Builds the herald from large pictures, 132 wide and 238 high.
 */
import { npc } from '../../../figures';

export default npc('herald', [132, 238], 'large/');
