/*
 * Makes the weapon figure for id 3117010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3117010, 'large/');
