/*
 * Makes the weapon figure for id 3103010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3103010, 'large/');
