/*
 * Plays the plain hit's clip at full size.
 */
import { effect } from '../../figures';

export default effect('hit/hit');
