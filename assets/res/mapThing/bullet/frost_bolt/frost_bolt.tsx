/*
 * Plays the frost bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('bullet/frost_bolt');
