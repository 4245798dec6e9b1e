/*
 * Wraps the ball_red skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/other/ball_red/ske');
