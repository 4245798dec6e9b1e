/*
 * Wraps the quake skeleton as an effect, which quake_small shares.
 */
import { effect } from '../../figures';

export default effect('mapThing/skill/quake/ske');
