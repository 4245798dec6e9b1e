/*
 * Makes the weapon figure for id 3116020 from the id alone.
 */
import { weapon } from '../../figures';

export default weapon(3116020);
