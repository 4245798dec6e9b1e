/*
 * Shows the steel bolt's skeleton at 70% size, without pictures of its own.
 */
import { effect } from '../../figures';

export default effect('mapThing/bullet/steel_bolt/ske', 0.7);
