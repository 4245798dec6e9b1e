/*
 * Builds the cook from large pictures, 120 wide and 172 high.
 */
import { npc } from '../../../figures';

export default npc('cook', [120, 172], 'large/');
