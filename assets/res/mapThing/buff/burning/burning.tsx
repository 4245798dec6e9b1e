/*
 * Plays the burning buff's one clip at full size.
 */
import { effect } from '../../figures';

export default effect('buff/burning');
