/*
 * Makes the weapon figure for id 3102010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3102010, 'large/');
