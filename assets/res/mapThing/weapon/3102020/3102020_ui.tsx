/*
 * Makes the weapon figure for id 3102020, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3102020, 'large/');
