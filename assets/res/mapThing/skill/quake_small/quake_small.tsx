/*
 * Reuses the skeleton of the plain quake with a factor of 0.8.
 */
import { sized } from '../../figures';

export default sized('mapThing/skill/quake/ske', 0.8);
