/*
 * Builds the auctioneer from large pictures, 104 wide and 172 high.
 */
import { npc } from '../../../figures';

export default npc('auctioneer', [104, 172], 'large/');
