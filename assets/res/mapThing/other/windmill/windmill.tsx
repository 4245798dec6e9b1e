/*
 * Wraps the windmill skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/other/windmill/ske');
