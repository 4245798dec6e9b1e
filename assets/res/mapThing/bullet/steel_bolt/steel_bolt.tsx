/*
 * Plays the steel bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('bullet/steel_bolt');
