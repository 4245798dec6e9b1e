/*
 * Words that rise over the head, starting at the default height of 60.
 */
import { words } from './flying';

export default words('FightDodge');
