/*
 * Gives the shared plain item tip the root name itemTipView2.
 */
import { itemTip } from './itemTip';

export default itemTip('itemTipView2');
