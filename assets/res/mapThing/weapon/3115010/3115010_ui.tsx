/*
 * Makes the weapon figure for id 3115010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3115010, 'large/');
