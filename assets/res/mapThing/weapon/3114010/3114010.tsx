/*
 * Makes the weapon figure for id 3114010 from the id alone.
 */
import { weapon } from '../../figures';

export default weapon(3114010);
