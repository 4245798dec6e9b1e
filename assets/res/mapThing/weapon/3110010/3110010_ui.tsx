/*
 * Makes the weapon figure for id 3110010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3110010, 'large/');
