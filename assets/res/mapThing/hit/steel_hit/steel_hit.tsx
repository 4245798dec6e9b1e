/*
 * Plays the steel hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/steel_hit');
