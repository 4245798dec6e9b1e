import type { gameProto, RequestsOf, System } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Client } from '../above';
import { ALWAYS, isOpen, mayUse } from '../hero/functions';
import { type Goods, keepers } from '../hero/goods';
import type { Player } from '../hero/Player';
import { tip } from '../hero/tip';
import type { Habit } from '../town/Town';

export { ALWAYS };

type ItemType = gameProto.enum_def.ItemType;

/** What is done with the requests of a system, by their names. A request without an entry is refused. */
type Answers<Id extends System, Who> = {
  readonly [Name in keyof RequestsOf<Id>]?: (who: Who, request: RequestsOf<Id>[Name]) => void;
};

/** When a part of the game hears of a hero without being asked. */
export interface Moments {
  /** He enters the game, and is told what he owns. */
  readonly enter?: (player: Player) => void;
  /** He has come into a scene, also into the first one. */
  readonly arrive?: (player: Player) => void;
  /** A new hour begins while he plays. */
  readonly hour?: (player: Player) => void;
  readonly leave?: (player: Player) => void;
}

interface Part<Request = string> extends Moments {
  /** What pages ask by themselves, whatever is open. Nobody waits for a word about it. */
  readonly routine?: readonly Request[];
  /** Whether he may ask for anything here now. If not, his request is refused. */
  readonly check?: (player: Player) => boolean;
  /** What this part keeps, by the `type` that prices and rewards give it. */
  readonly goods?: Readonly<Partial<Record<Prop, Goods>>>;
  /** Kinds of things that lie in no bag. */
  readonly things?: Readonly<Partial<Record<ItemType, Goods>>>;
  /** What the residents do here by themselves. */
  readonly habit?: Habit;
}

export interface GameSystem extends Part {
  readonly id: System;
  /** The function that has to be open to whoever asks for anything here, or `ALWAYS`. */
  readonly opensWith: number;
  /** Whether requests are answered before a hero is in the game. */
  readonly atGate: boolean;
  readonly answers: Readonly<Record<string, ((who: never, request: never) => void) | undefined>>;
}

/**
 * A part of the game, and the function that it opens with:
 *
 *     export const loot = system(12, ALWAYS, {
 *       c_loot_drop_entity_1(player, { handle_idx }) { … },
 *     });
 */
export function system<Id extends System>(
  id: Id,
  opensWith: number,
  answers: Answers<Id, Player>,
  part: Part<keyof RequestsOf<Id> & string> = {},
): GameSystem {
  for (const [type, goods] of Object.entries(part.goods ?? {})) keepers.goods.set(Number(type), goods);
  for (const [kind, goods] of Object.entries(part.things ?? {})) keepers.things.set(Number(kind), goods);
  return { id, opensWith, atGate: false, answers, ...part };
}

/** A part that a connection needs on its way into the game. */
export function gate<Id extends System>(id: Id, answers: Answers<Id, Client>, moments: Moments = {}): GameSystem {
  return { id, opensWith: ALWAYS, atGate: true, answers, ...moments };
}

/** A check for most of what a hero does. */
export const isAlive = ({ hero }: Player): boolean => !hero.isDead;

/** So many things lie in nobody's bags: no window names more of them at once. */
const MOST_NAMED = 1000;
const namesTooMany = (request: object): boolean =>
  Object.values(request).some((list) => Array.isArray(list) && list.length > MOST_NAMED);

/** Whether a player's request is heard. Who wants something of a function that isn't open to him yet is told so. */
export function mayAsk(
  player: Player,
  { opensWith, check, routine }: GameSystem,
  name: string,
  request: object,
): boolean {
  const isReady = routine?.includes(name) ? isOpen(player.actor, opensWith) : mayUse(player, opensWith);
  if (!isReady || check?.(player) === false) return false;
  if (namesTooMany(request)) tip(player, '一次选得太多了');
  return !namesTooMany(request);
}
