import type { RequestsOf, System } from '#proto';
import type { Client } from './Client';
import type { Player } from './Player';

/** What is done with the requests of a system, by their names. A request without an entry is left unanswered. */
type Answers<Id extends System, Who> = {
  readonly [Name in keyof RequestsOf<Id>]?: (who: Who, request: RequestsOf<Id>[Name]) => void;
};

interface Moments {
  /** Tells a hero what he owns. Runs each time he enters the game. */
  readonly enter?: (player: Player) => void;
  readonly leave?: (player: Player) => void;
}

export interface GameSystem extends Moments {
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
export function system<Id extends System>(id: Id, answers: Answers<Id, Player>, moments: Moments = {}): GameSystem {
  return { id, atGate: false, answers, ...moments };
}

/** A part that a connection needs on its way into the game. */
export function gate<Id extends System>(id: Id, answers: Answers<Id, Client>, moments: Moments = {}): GameSystem {
  return { id, atGate: true, answers, ...moments };
}
