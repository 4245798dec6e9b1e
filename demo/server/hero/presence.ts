import { setImmediate as nextTurn } from 'node:timers/promises';
import type { CommandType, Fields } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Accounts, Actor } from '../accounts/Accounts';
import { frameOf } from '../accounts/writeFrame';
import { attempt } from '../attempt';
import type { Player } from './Player';

// What happens to a hero is the same whether anybody plays him now or not. Only who is there is told.

/** Null while nobody plays him. */
export const playerOf = ({ id, account }: Actor): Player | null =>
  account.client?.player?.actor.id === id ? account.client.player : null;

/** Everybody who plays now, on whatever server. */
export const playersOf = (accounts: Accounts): readonly Player[] =>
  [...accounts.playing].flatMap((actor) => playerOf(actor) ?? []);

/** So many are served in one turn. */
const FEW = 5;
/** What concerns everybody takes a while. Others have their turns between. */
export async function serve(players: Iterable<Player>, act: (player: Player) => void): Promise<void> {
  for (const [i, player] of [...players].entries()) {
    if (i && i % FEW === 0) await nextTurn();
    if (playerOf(player.actor) === player) attempt('What concerns everybody', () => act(player));
  }
}

/** Fields that aren't given stay empty. */
export const tell = <T>(actor: Actor, type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void =>
  playerOf(actor)?.send(type, fields);

/** Leaves room in a frame for whatever else its message says. */
const LIST_BYTES = 60_000;

/** In parts that fit into a message each: at least one, which may be empty. Nobody looks at the later ones before they are asked for. */
function* partsOf<One>(list: Iterable<One>, sizeOf: (one: One) => number): Generator<One[]> {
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
/** The same, if each entry was already written as a message of its own. What needs more than so many messages is left out. */
export function tellWritten(
  actor: Actor,
  type: new () => object,
  entries: Iterable<Uint8Array>,
  most = Number.POSITIVE_INFINITY,
): void {
  const player = playerOf(actor);
  if (!player) return;
  let told = 0;
  for (const part of partsOf(entries, ({ length }) => length)) {
    player.post(frameOf(type as CommandType, Buffer.concat(part)));
    if (++told >= most) break;
  }
  player.client.flush();
}

/** Changes some of a hero's numbers. He learns it, and so does everybody who sees him. */
export function change(actor: Actor, values: Readonly<Partial<Record<Prop, number>>>): void {
  const player = playerOf(actor);
  if (player) return player.hero.change(values);
  for (const [property, value] of Object.entries(values)) actor.properties.set(Number(property), value);
}
