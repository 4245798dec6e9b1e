import type { Actor } from '../accounts/Accounts';
import { rule } from './cast';
import { chance } from './clock';

/** With such a share of the player's own attack a resident strikes beside him. */
export function shareOf({ id }: Actor): number {
  const [least, most] = rule('share');
  return (least + chance('share', id) * (most - least)) / 100;
}
