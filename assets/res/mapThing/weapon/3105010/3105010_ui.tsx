/*
 * Makes the weapon figure for id 3105010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3105010, 'large/');
