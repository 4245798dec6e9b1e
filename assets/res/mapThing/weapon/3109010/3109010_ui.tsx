/*
 * Makes the weapon figure for id 3109010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3109010, 'large/');
