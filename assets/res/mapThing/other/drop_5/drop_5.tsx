/*
 * Makes an effect prefab from the short path other/drop_5.
 */
import { effect } from '../../figures';

export default effect('other/drop_5');
