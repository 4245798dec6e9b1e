/*
 * Plays the level_up_002 skeleton's one clip at full size.
 */
import { effect } from '../../figures';

export default effect('mapThing/levelUp/level_up_002/ske');
