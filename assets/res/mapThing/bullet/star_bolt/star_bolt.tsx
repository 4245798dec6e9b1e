/*
 * Plays the star bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/star_bolt/ske');
