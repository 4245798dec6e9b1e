/*
 * Reuses the skeleton of the plain explosion with a factor of 1.5.
 */
import { sized } from '../../figures';

export default sized('mapThing/skill/explosion/ske', 1.5);
