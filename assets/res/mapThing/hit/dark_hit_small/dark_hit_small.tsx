/*
 * Shows the dark hit at 70% on an inner node, which leaves the outer scale free.
 */
import { sized } from '../../figures';

export default sized('mapThing/hit/dark_hit/ske', 0.7);
