/*
 * Plays the dark hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/dark_hit');
