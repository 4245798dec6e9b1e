import { functions } from '../../tables/core/functions';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { meets } from './meets';
import type { Player } from './Player';
import { tip } from './tip';

// What opens in the course of the game. Pages show no button before its time; the server believes no page.

const FUNCTIONS = new Map(rowsOf(functions, 'CFG_Function').map((row) => [row.id, row]));

/** Stands for a function where there is none: open to everybody from the start. */
export const ALWAYS = 0;

export const isOpen = (actor: Actor, id: number): boolean => meets(actor, FUNCTIONS.get(id)?.conditons ?? []);

/** The same for whoever wants something there. If it isn't open yet, he is told so. */
export function mayUse(player: Player, id: number): boolean {
  if (isOpen(player.actor, id)) return true;
  tip(player, `${FUNCTIONS.get(id)!.name}还没有开启`);
  return false;
}
