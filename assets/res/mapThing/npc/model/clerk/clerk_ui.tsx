/*
 * Builds the clerk from large pictures, 132 wide and 244 high.
 */
import { npc } from '../../../figures';

export default npc('clerk', [132, 244], 'large/');
