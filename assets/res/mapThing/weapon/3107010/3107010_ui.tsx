/*
 * Makes the weapon figure for id 3107010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3107010, 'large/');
