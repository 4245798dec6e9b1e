import type { Accounts } from './Accounts';

const all: ((accounts: Accounts) => unknown)[] = [];

/**
 * There may be many thousands of heroes, and nobody who asks for something waits until all were looked through. What would
 * need that is kept here, made of what the heroes remember. Whoever changes it there changes it here, in one place:
 *
 *     const travellers = register((accounts) => new Set(accounts.actors.filter(isTravelling)));
 *     travellers(actor.account.accounts).add(actor);
 */
export function register<State>(make: (accounts: Accounts) => State): (accounts: Accounts) => State {
  const known = new WeakMap<Accounts, State>();
  const of = (accounts: Accounts): State => {
    if (!known.has(accounts)) known.set(accounts, make(accounts));
    return known.get(accounts)!;
  };
  all.push(of);
  return of;
}

/** Before anybody plays: the first one would wait for all of them. */
export function fillRegisters(accounts: Accounts): void {
  for (const of of all) of(accounts);
}
