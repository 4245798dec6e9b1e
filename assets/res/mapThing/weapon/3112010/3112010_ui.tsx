/*
 * Makes the weapon figure for id 3112010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3112010, 'large/');
