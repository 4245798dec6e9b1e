/*
 * Makes an effect prefab from the short path other/step_frost.
 */
import { effect } from '../../figures';

export default effect('other/step_frost');
