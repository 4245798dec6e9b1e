/*
 * Makes the weapon figure for id 3101030, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3101030, 'large/');
