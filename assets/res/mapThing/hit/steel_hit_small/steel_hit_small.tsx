/*
 * Shows the steel hit at 70% on an inner node, which leaves the outer scale free.
 */
import { sized } from '../../figures';

export default sized('mapThing/hit/steel_hit/ske', 0.7);
