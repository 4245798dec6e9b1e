/*
 * Plays the dark bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('bullet/dark_bolt');
