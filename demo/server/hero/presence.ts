import type { CommandType, Fields } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Accounts, Actor } from '../accounts/Accounts';
import { inTurns } from '../inTurns';
import type { Player } from './Player';

// What happens to a hero is the same whether anybody plays him now or not. Only who is there is told.

/** Null while nobody plays him. */
export const playerOf = ({ id, account }: Actor): Player | null =>
  account.client?.player?.actor.id === id ? account.client.player : null;

/** Everybody who plays now, on whatever server. */
export const playersOf = (accounts: Accounts): readonly Player[] =>
  [...accounts.playing].flatMap((actor) => playerOf(actor) ?? []);

/** What concerns everybody. Who has gone meanwhile is passed over. */
export const serve = (players: Iterable<Player>, act: (player: Player) => void): Promise<void> =>
  inTurns('What concerns everybody', players, (player) => playerOf(player.actor) === player && act(player));

/** Fields that aren't given stay empty. */
export const tell = <T>(actor: Actor, type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void =>
  playerOf(actor)?.send(type, fields);

/** Leaves room in a frame for whatever else its message says. */
export const LIST_BYTES = 60_000;

/** In parts that fit into a message each: at least one, which may be empty. Nobody looks at the later ones before they are asked for. */
export function* partsOf<One>(list: Iterable<One>, sizeOf: (one: One) => number): Generator<One[]> {
  let [part, size]: [One[], number] = [[], 0];
  for (const one of list) {
    const more = sizeOf(one);
    if (part.length && size + more > LIST_BYTES) {
      yield part;
      [part, size] = [[], 0];
    }
    part.push(one);
    size += more;
  }
  yield part;
}

type EntryOf<T, Key extends keyof T> = (Fields<T>[Key] & readonly unknown[])[number];
/** A list in as many messages as it needs. */
export function* piecesOf<T, Key extends keyof T & string>(
  type: new (fields?: Fields<T>) => T,
  key: Key,
  list: Iterable<EntryOf<T, Key>>,
): Generator<Fields<T>> {
  const sizeOf = (entry: unknown): number =>
    (type as unknown as CommandType).encode({ [key]: [entry] }).finish().length;
  for (const part of partsOf(list, sizeOf)) yield { [key]: part } as Fields<T>;
}

/** Tells a list that his page adds to what it knows. */
export function tellList<T, Key extends keyof T & string>(
  actor: Actor,
  type: new (fields?: Fields<T>) => T,
  key: Key,
  list: Iterable<EntryOf<T, Key>>,
): void {
  for (const piece of piecesOf(type, key, list)) tell(actor, type, piece);
}

/** Changes some of a hero's numbers. He learns it, and so does everybody who sees him. */
export function change(actor: Actor, values: Readonly<Partial<Record<Prop, number>>>): void {
  const player = playerOf(actor);
  if (player) return player.hero.change(values);
  for (const [property, value] of Object.entries(values)) actor.properties.set(Number(property), value);
}
