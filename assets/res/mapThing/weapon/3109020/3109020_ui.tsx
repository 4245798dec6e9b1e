/*
 * Makes the weapon figure for id 3109020, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3109020, 'large/');
