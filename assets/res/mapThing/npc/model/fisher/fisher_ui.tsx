/*
 * Builds the fisher from large pictures, 184 wide and 214 high.
 */
import { npc } from '../../../figures';

export default npc('fisher', [184, 214], 'large/');
