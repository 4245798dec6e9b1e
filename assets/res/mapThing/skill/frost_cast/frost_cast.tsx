/*
 * Wraps the frost_cast skeleton as an effect; frost_cast_wide and storm share it.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/frost_cast/ske');
