/*
 * Plays the falldownAni skeleton's one clip at full size.
 */
import { effect } from '../../mapThing/figures';

export default effect('effect/falldown/falldownAni');
