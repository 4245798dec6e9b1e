/*
 * Plays the holy bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/holy_bolt/ske');
