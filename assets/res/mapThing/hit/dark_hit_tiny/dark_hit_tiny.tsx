/*
 * Shows the dark hit at 45%, with the scale on the outermost node itself.
 */
import { effect } from '../../figures';

export default effect('mapThing/hit/dark_hit/ske', 0.45);
