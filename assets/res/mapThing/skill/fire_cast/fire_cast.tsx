/*
 * Wraps the fire_cast skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/fire_cast/ske');
