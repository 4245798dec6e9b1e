/*
 * Wraps the dark_cast skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/dark_cast/ske');
