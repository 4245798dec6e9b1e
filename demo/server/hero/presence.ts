import type { Fields } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Actor } from '../accounts/Accounts';
import type { Player } from './Player';

// What happens to a hero is the same whether anybody plays him now or not. Only who is there is told.

/** Null while nobody plays him. */
export const playerOf = ({ id, account }: Actor): Player | null =>
  account.client?.player?.actor.id === id ? account.client.player : null;

/** Fields that aren't given stay empty. */
export const tell = <T>(actor: Actor, type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void =>
  playerOf(actor)?.send(type, fields);

/** Changes some of a hero's numbers. He learns it, and so does everybody who sees him. */
export function change(actor: Actor, values: Readonly<Partial<Record<Prop, number>>>): void {
  const player = playerOf(actor);
  if (player) return player.hero.change(values);
  for (const [property, value] of Object.entries(values)) actor.properties.set(Number(property), value);
}
