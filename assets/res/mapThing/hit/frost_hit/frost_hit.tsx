/*
 * Plays the frost hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/frost_hit');
