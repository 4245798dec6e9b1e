/*
 * Wraps the step_shadow skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/other/step_shadow/ske');
