/*
 * Makes the weapon figure for id 3100000, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3100000, 'large/');
