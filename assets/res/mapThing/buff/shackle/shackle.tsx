/*
 * Plays the shackle buff's one clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/buff/shackle/ske');
