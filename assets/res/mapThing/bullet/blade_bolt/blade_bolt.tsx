/*
 * Plays the blade bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/blade_bolt/ske');
