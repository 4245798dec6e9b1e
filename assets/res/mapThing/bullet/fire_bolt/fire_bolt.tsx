/*
 * Plays the fire bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/fire_bolt/ske');
