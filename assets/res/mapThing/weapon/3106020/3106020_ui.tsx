/*
 * Makes the weapon figure for id 3106020, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3106020, 'large/');
