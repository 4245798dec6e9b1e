/*
 * Shows the plain hit at 70% on an inner node, which leaves the outer scale free.
 */
import { sized } from '../../figures';

export default sized('mapThing/hit/hit/ske', 0.7);
