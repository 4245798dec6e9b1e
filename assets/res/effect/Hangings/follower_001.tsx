/*
 * Plays the follower_001 skeleton's one clip at full size.
 */
import { effect } from '../../mapThing/figures';

export default effect('effect/Hangings/follower_001');
