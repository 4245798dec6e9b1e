/*
 * Makes the weapon figure for id 3104010, passing 'large/' along.
 */
import { weapon } from '../../figures';

export default weapon(3104010, 'large/');
