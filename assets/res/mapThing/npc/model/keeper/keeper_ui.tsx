/*
 * Builds the keeper from large pictures, 150 wide and 202 high.
 */
import { npc } from '../../../figures';

export default npc('keeper', [150, 202], 'large/');
