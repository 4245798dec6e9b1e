/*
 * Plays the transferEff4 skeleton's one clip at full size.
 */
import { effect } from '../../../mapThing/figures';

export default effect('effect/ui/chuan/transferEff4');
