import { randomBytes } from 'node:crypto';
import type { Client } from './Client';
import { serverSeconds } from './clock';

/** A hero of an account. What features know about him hangs on him with `keep`. */
export interface Actor {
  readonly id: number;
  readonly account: Account;
  /** The game server where he lives. */
  readonly server: number;
  name: string;
  readonly sex: number;
  readonly job: number;
  readonly icon: number;
  readonly createdAt: number;
  /** Values by `CFG_PropId_Const`. */
  readonly properties: Map<number, number>;
}

export interface Account {
  readonly id: number;
  readonly name: string;
  /** Lets the account into the game until its next login. */
  token: string;
  actors: readonly Actor[];
  /** The game servers where the account has played, the latest first. */
  servers: readonly number[];
  /** Its connection. There is never a second one. */
  client: Client | null;
}

const MAX_NAME = 64;

/** Who may play, and with whom. All of it is forgotten when the server stops. */
export class Accounts {
  private readonly accounts = new Map<string, Account>();
  private readonly names = new Set<string>();
  private lastId = 1000;

  /** Every login gives a new token, which ends the one before. Nobody needs to sign up. */
  login(name: string): Account | null {
    if (!name || name.length > MAX_NAME) return null;
    let account = this.accounts.get(name);
    if (!account) {
      account = { id: ++this.lastId, name, token: '', actors: [], servers: [], client: null };
      this.accounts.set(name, account);
    }
    account.token = randomBytes(24).toString('base64url');
    return account;
  }

  find(name: string): Account | null {
    return this.accounts.get(name) ?? null;
  }

  /** The account whose token this is. */
  check(name: string, token: string): Account | null {
    const account = this.find(name);
    return account && account.token === token ? account : null;
  }

  /** Two heroes never have the same name: the later one gets his number behind it. */
  createActor(account: Account, server: number, look: Pick<Actor, 'name' | 'sex' | 'job' | 'icon'>): Actor {
    const id = ++this.lastId;
    const name = this.names.has(look.name) ? `${look.name}${id}` : look.name;
    this.names.add(name);
    const actor = { ...look, id, name, account, server, createdAt: serverSeconds(), properties: new Map() };
    account.actors = [...account.actors, actor];
    return actor;
  }

  deleteActor(actor: Actor): void {
    const { account } = actor;
    account.actors = account.actors.filter((one) => one !== actor);
    this.names.delete(actor.name);
  }
}

/**
 * What a feature remembers of every hero:
 *
 *     const bagsOf = keep(() => new Map<BagType, Item[]>());
 */
export function keep<State>(make: (actor: Actor) => State): (actor: Actor) => State {
  const states = new WeakMap<Actor, { readonly state: State }>();
  return (actor) => {
    let kept = states.get(actor);
    if (!kept) states.set(actor, (kept = { state: make(actor) }));
    return kept.state;
  };
}
