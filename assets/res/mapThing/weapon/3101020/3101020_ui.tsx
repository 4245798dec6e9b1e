/*
 * Makes the weapon figure for id 3101020, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3101020, 'large/');
