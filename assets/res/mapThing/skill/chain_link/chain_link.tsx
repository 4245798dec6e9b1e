/*
 * Makes a bond prefab from the chain skeleton, with 300 passed along.
 */
import { bond } from '../../figures';

export default bond('mapThing/skill/chain/ske', 300);
