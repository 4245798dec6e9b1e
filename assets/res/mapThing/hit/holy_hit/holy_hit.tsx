/*
 * Plays the holy hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/holy_hit');
