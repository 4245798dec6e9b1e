import type { gameProto, RequestsOf, System } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Client } from '../above';
import { type Goods, keepers } from '../hero/goods';
import type { Player } from '../hero/Player';
import type { Habit } from '../town/Town';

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

interface Part extends Moments {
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
  /** Whether requests are answered before a hero is in the game. */
  readonly atGate: boolean;
  readonly answers: Readonly<Record<string, ((who: never, request: never) => void) | undefined>>;
}

/**
 * A part of the game:
 *
 *     export const loot = system(12, {
 *       c_loot_drop_entity_1(player, { handle_idx }) { … },
 *     });
 */
export function system<Id extends System>(id: Id, answers: Answers<Id, Player>, part: Part = {}): GameSystem {
  for (const [type, goods] of Object.entries(part.goods ?? {})) keepers.goods.set(Number(type), goods);
  for (const [kind, goods] of Object.entries(part.things ?? {})) keepers.things.set(Number(kind), goods);
  return { id, atGate: false, answers, ...part };
}

/** A part that a connection needs on its way into the game. */
export function gate<Id extends System>(id: Id, answers: Answers<Id, Client>, moments: Moments = {}): GameSystem {
  return { id, atGate: true, answers, ...moments };
}

/** A check for most of what a hero does. */
export const isAlive = ({ hero }: Player): boolean => !hero.isDead;
