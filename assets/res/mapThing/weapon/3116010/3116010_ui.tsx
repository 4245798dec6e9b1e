/*
 * Makes the weapon figure for id 3116010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3116010, 'large/');
