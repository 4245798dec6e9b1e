/*
 * Plays the lead bolt's clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/lead_bolt/ske');
