/*
 * Reuses the skeleton of the plain frost_cast with a factor of 2.5.
 */
import { sized } from '../../figures';

export default sized('mapThing/skill/frost_cast/ske', 2.5);
