/*
 * Wraps the explosion skeleton as an effect, which explosion_large shares.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/explosion/ske');
