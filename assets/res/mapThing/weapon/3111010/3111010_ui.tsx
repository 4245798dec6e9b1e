/*
 * Makes the weapon figure for id 3111010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3111010, 'large/');
