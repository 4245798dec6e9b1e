/*
 * Builds the jeweller from large pictures, 98 wide and 160 high.
 */
import { npc } from '../../../figures';

export default npc('jeweller', [98, 160], 'large/');
