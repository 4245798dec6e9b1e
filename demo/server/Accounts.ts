import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { deserialize, serialize } from 'node:v8';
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
  /** What the features know about him, by the names that they gave it. */
  readonly memory: Map<string, unknown>;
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

/** Everybody knows a hero by the name of his account. A backslash would begin the name of his guild. */
export const shownName = ({ account }: Actor): string => account.name.replaceAll('\\', '');

const newToken = (): string => randomBytes(24).toString('base64url');

/** What is written down of all accounts. Tokens aren't: after a restart everybody logs in anew. */
interface Book {
  readonly lastId: number;
  readonly accounts: readonly (Pick<Account, 'id' | 'name' | 'servers'> & {
    readonly actors: readonly Omit<Actor, 'account'>[];
  })[];
}

/** Who may play, and with whom. Without a file, all of it is forgotten when the server stops. */
export class Accounts {
  private readonly accounts = new Map<string, Account>();
  private readonly names = new Set<string>();
  private lastId = 1000;

  constructor(private readonly file: string | null = null) {
    if (file && existsSync(file)) this.read(file);
  }

  private read(file: string): void {
    try {
      const { lastId, accounts } = deserialize(readFileSync(file)) as Book;
      for (const { actors, ...known } of accounts) {
        const account: Account = { ...known, token: newToken(), actors: [], client: null };
        account.actors = actors.map((actor) => ({ ...actor, account }));
        this.accounts.set(account.name, account);
        for (const { name } of actors) this.names.add(name);
      }
      this.lastId = lastId;
    } catch (error) {
      console.error(`The heroes in ${file} can't be read. The file is kept as ${file}.broken:`, error);
      renameSync(file, `${file}.broken`);
    }
  }

  /** The new file takes the place of the old one only when it is complete. */
  save(): void {
    const { file, lastId } = this;
    if (!file) return;
    const accounts = [...this.accounts.values()].map(({ id, name, servers, actors }) => ({
      id,
      name,
      servers,
      actors: actors.map(({ account: _, ...actor }) => actor),
    }));
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, serialize({ lastId, accounts } satisfies Book));
    renameSync(`${file}.new`, file);
  }

  /** Every login gives a new token, which ends the one before. Nobody needs to sign up. */
  login(name: string): Account | null {
    if (!name || name.length > MAX_NAME) return null;
    let account = this.accounts.get(name);
    if (!account) {
      account = { id: ++this.lastId, name, token: '', actors: [], servers: [], client: null };
      this.accounts.set(name, account);
    }
    account.token = newToken();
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
    const actor = {
      ...look,
      id,
      name,
      account,
      server,
      createdAt: serverSeconds(),
      properties: new Map(),
      memory: new Map(),
    };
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
 * What a feature remembers of every hero, also after a restart. It has to be plain data:
 *
 *     const bagsOf = keep('bags', () => new Map<BagType, Item[]>());
 */
export function keep<State>(name: string, make: (actor: Actor) => State): (actor: Actor) => State {
  return (actor) => {
    if (!actor.memory.has(name)) actor.memory.set(name, make(actor));
    return actor.memory.get(name) as State;
  };
}
