/*
 * Plays the fire hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/fire_hit');
