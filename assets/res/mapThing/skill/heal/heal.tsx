/*
 * Wraps the heal skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/heal/ske');
