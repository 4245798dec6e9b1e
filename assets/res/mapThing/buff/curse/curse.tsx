/*
 * Plays the curse buff's one clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/buff/curse/ske');
