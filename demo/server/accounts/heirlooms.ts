import type { Accounts, Actor } from './Accounts';
import { register } from './registers';

const kept = new Set<string>();
/** What parts of the game remember of heroes has names, each for one part alone. */
export function claim(name: string): void {
  if (kept.has(name)) throw new Error(`Two parts of the game keep something as "${name}".`);
  kept.add(name);
}

interface Heirloom<State> {
  /** What he keeps, if he does. */
  of(actor: Actor): State | undefined;
  /** Everybody who keeps one. */
  keepers(accounts: Accounts): ReadonlySet<Actor>;
  /** He begins to keep it, in place of what he had. */
  give(actor: Actor, state: State): void;
  /** Somebody else keeps it from now on. */
  pass(from: Actor, to: Actor): void;
  /** It is gone. */
  drop(actor: Actor): void;
}

const heirs: ((actor: Actor) => void)[] = [];
/** What else has to happen when a hero is deleted, before others take over what he kept. */
export const beforeEnd = (act: (actor: Actor) => void): unknown => heirs.unshift(act);
/** Nothing is lost with a hero who is deleted. */
export function bequeath(actor: Actor): void {
  for (const passOn of heirs) passOn(actor);
}

/**
 * What only few heroes keep, and what belongs to others too: a guild lies with its leader, the market's things with their
 * sellers. It is saved with him, as plain data:
 *
 *     const guilds = heirloom<Guild>('guild', ({ members }) => members[1] ?? null);
 *     guilds.give(founder, { … });
 *     for (const leader of guilds.keepers(accounts)) guilds.of(leader)!.members …
 *     guilds.pass(leader, next);
 *     save(leader, next);
 *
 * `heirOf` says who takes it over when its keeper is deleted. For nobody it ends: there it can still pay back what it owes.
 */
export function heirloom<State extends object>(
  name: string,
  heirOf: (state: State, keeper: Actor) => Actor | null,
): Heirloom<State> {
  claim(name);
  const keepers = register((accounts) => new Set(accounts.actors.filter(({ memory }) => memory.has(name))));
  const of = ({ memory }: Actor): State | undefined => memory.get(name) as State | undefined;
  function give(actor: Actor, state: State): void {
    keepers(actor.account.accounts).add(actor);
    actor.memory.set(name, state);
  }
  function drop(actor: Actor): void {
    keepers(actor.account.accounts).delete(actor);
    actor.memory.delete(name);
  }
  function pass(from: Actor, to: Actor): void {
    const state = of(from);
    if (!state || from === to) return;
    drop(from);
    give(to, state);
  }
  heirs.push((actor) => {
    const state = of(actor);
    const heir = state && heirOf(state, actor);
    if (heir) {
      pass(actor, heir);
      heir.account.accounts.save(heir.account);
    } else drop(actor);
  });
  return { of, keepers, give, drop, pass };
}
