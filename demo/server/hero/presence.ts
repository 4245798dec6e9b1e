import type { CommandType, Fields } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Accounts, Actor } from '../accounts/Accounts';
import type { Player } from './Player';

// What happens to a hero is the same whether anybody plays him now or not. Only who is there is told.

/** Null while nobody plays him. */
export const playerOf = ({ id, account }: Actor): Player | null =>
  account.client?.player?.actor.id === id ? account.client.player : null;

/** Everybody who plays now, on whatever server. */
export const playersOf = (accounts: Accounts): readonly Player[] =>
  [...accounts.playing].flatMap((actor) => playerOf(actor) ?? []);

/** Fields that aren't given stay empty. */
export const tell = <T>(actor: Actor, type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void =>
  playerOf(actor)?.send(type, fields);

/** Leaves room in a frame for whatever else its message says. */
const LIST_BYTES = 60_000;

/** A list in pieces that fit into a message each. At least one, which may be empty. */
export function piecesOf<T, Key extends keyof T & string>(
  type: new (fields?: Fields<T>) => T,
  key: Key,
  list: Fields<T>[Key] & readonly unknown[],
): readonly Fields<T>[] {
  const sizeOf = (entry: unknown): number =>
    (type as unknown as CommandType).encode(new type({ [key]: [entry] } as Fields<T>) as object).finish().length;
  const pieces: unknown[][] = [[]];
  let size = 0;
  for (const entry of list) {
    const more = sizeOf(entry);
    size += more;
    if (size > LIST_BYTES) {
      pieces.push([]);
      size = more;
    }
    pieces.at(-1)!.push(entry);
  }
  return pieces.map((piece) => ({ [key]: piece }) as Fields<T>);
}

/** Tells a list that his page adds to what it knows, in as many messages as it needs. */
export function tellList<T, Key extends keyof T & string>(
  actor: Actor,
  type: new (fields?: Fields<T>) => T,
  key: Key,
  list: Fields<T>[Key] & readonly unknown[],
): void {
  for (const piece of piecesOf(type, key, list)) tell(actor, type, piece);
}

/** Changes some of a hero's numbers. He learns it, and so does everybody who sees him. */
export function change(actor: Actor, values: Readonly<Partial<Record<Prop, number>>>): void {
  const player = playerOf(actor);
  if (player) return player.hero.change(values);
  for (const [property, value] of Object.entries(values)) actor.properties.set(Number(property), value);
}
