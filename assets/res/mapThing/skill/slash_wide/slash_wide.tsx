/*
 * Makes a wider slash from the slash skeleton, with a factor of 1.4.
 */
import { sized } from '../../figures';

export default sized('mapThing/skill/slash/ske', 1.4);
