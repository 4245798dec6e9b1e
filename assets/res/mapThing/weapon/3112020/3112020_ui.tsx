/*
 * Makes the weapon figure for id 3112020, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3112020, 'large/');
