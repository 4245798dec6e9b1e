import { createHash, randomBytes } from 'node:crypto';
import unhomoglyph from 'unhomoglyph';
import type { Client } from '../above';
import { serverSeconds } from '../clock';
import { bequeath, claim } from './heirlooms';
import { isSame, opens, sealOf } from './password';
import type { Store } from './Store';
import { Tally } from './Tally';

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
  /** All accounts, this one among them. */
  readonly accounts: Accounts;
  /** Lets the account into the game until somebody gets the next one. */
  token: string;
  /** What its password has to open. Without one, everybody may play with it. */
  seal?: string;
  actors: readonly Actor[];
  /** The game servers where the account has played, the latest first. */
  servers: readonly number[];
  /** Its connection. There is never a second one. */
  client: Client | null;
  /** Of the player who has had it last, since the server started. */
  address: string;
}

/** Of the name of a new account, by which others know its hero. An ideograph is as wide as two letters. */
const MOST_WIDTH = 24;
const WIDE = /[\u1100-\u115F\u2E80-\uD7A3\uF900-\uFAFF\uFE30-\uFE6F\uFF01-\uFF60]|\p{Extended_Pictographic}/u;
/** Also what is blank without being a space. */
const UNSEEN = /[\u2800\u{1D159}\p{Zl}\p{Zp}]|\p{C}|\p{Default_Ignorable_Code_Point}/gu;
/** What joins and colours the parts of one picture, such as a burning heart. */
const JOINTS =
  /(?<=[\p{Extended_Pictographic}\p{Emoji_Modifier}]\uFE0F?)(?:\uFE0F|\u200D(?=\p{Extended_Pictographic}))/gu;

const widthOf = (name: string): number => [...name].reduce((sum, sign) => sum + (WIDE.test(sign) ? 2 : 1), 0);
/** What is seen of a name. `shownName` leaves backslashes out. */
export const seenOf = (name: string): string => name.replaceAll('\\', '').replace(UNSEEN, '').normalize('NFKC').trim();
/** Names that look alike are one, also if a letter comes from another alphabet. */
export const lookOf = (name: string): string => unhomoglyph(seenOf(name).normalize('NFD')).normalize();

/** Whoever is called so could speak for the town. */
const OFFICIAL = /系[统統]|公告|客服|官方|管理[员員]|(?<![A-Z])[Gɢ][Mʍ](?![A-Z])/;
/** Letters of other alphabets count as the Latin ones that they look like. */
export const isOfficial = (name: string): boolean =>
  OFFICIAL.test(
    seenOf(name)
      .replace(/[^\p{L}\p{N}]/gu, '')
      .replace(/\P{ASCII}/gu, unhomoglyph)
      .toUpperCase(),
  );

const proofOf = (token: string): string => createHash('sha256').update(token).digest('base64url');
/** So many are remembered who have logged in, but have no hero yet. Then those give way of whose address most have come. */
const MOST_VISITORS = 10_000;

/** So many heroes come from one address in a minute: more than any office brings, and too few to fill the disk. */
const MOST_NEWCOMERS = 30;

/** A text that was cut out of a longer one keeps all of that in memory. Its copy doesn't. */
const copyOf = (text: string): string => Buffer.from(text).toString();

const newToken = (): string => randomBytes(24).toString('base64url');

/** What is written down of an account. Of its token only what proves it: after a restart a player is let in again. */
interface SavedAccount extends Pick<Account, 'id' | 'name' | 'servers' | 'seal'> {
  readonly proof?: string;
  readonly actors: readonly Omit<Actor, 'account'>[];
  /** The last number that anybody had got by then. Those of deleted heroes are never used again. */
  readonly lastId: number;
}

/** They throw away what older versions have left with a hero who is read, and say whether there was anything. */
export const sweepers: ((actor: Actor) => boolean)[] = [];

/** Who may play, and with whom. Without a store, all of it is forgotten when the server stops. */
export class Accounts {
  private readonly accounts = new Map<string, Account>();
  /** By their numbers. */
  private readonly heroes = new Map<number, Actor>();
  /** Numbers of those who stay away until the next start. */
  private readonly hidden = new Set<number>();
  /** Those without a hero by the addresses of their players, from the first to the last. */
  private readonly visitors = new Map<string, Set<Account>>();
  private readonly names = new Set<string>();
  /** How the names of accounts and heroes look, and how many of them look so. */
  private readonly looks = new Map<string, number>();
  private lastId = 1000;
  /** Heroes whom somebody plays now. */
  readonly playing = new Set<Actor>();
  /** New heroes by the addresses of their players. */
  readonly newcomers = new Tally(MOST_NEWCOMERS);
  /** Of accounts whose player hasn't come back since the server started. */
  private readonly proofs = new Map<Account, string>();

  constructor(private readonly store: Store | null = null) {
    for (const { actors, lastId, proof, ...known } of (store?.read() ?? []) as readonly SavedAccount[]) {
      const account: Account = { ...known, accounts: this, token: newToken(), actors: [], client: null, address: '' };
      account.actors = actors.map((actor) => ({ ...actor, account }));
      this.accounts.set(account.name, account);
      if (proof) this.proofs.set(account, proof);
      this.noteLook(account.name);
      for (const actor of account.actors) {
        this.heroes.set(actor.id, actor);
        this.takeName(actor.name);
      }
      this.lastId = Math.max(this.lastId, lastId);
    }
    for (const account of this.accounts.values()) {
      const swept = account.actors.flatMap((actor) => sweepers.map((sweep) => sweep(actor)));
      if (swept.includes(true)) this.save(account);
    }
  }

  save(account: Account): void {
    const { id, name, servers, seal, actors } = account;
    const saved = actors.map(({ account: _, ...actor }) => actor);
    const proof = this.proofs.get(account) ?? proofOf(account.token);
    const record: SavedAccount = { id, name, servers, seal, proof, actors: saved, lastId: this.lastId };
    this.store?.save(id, record);
  }

  /** Whether a crash could still undo what was saved until now. Without a store, nothing lasts anyway. */
  async isWritten(): Promise<boolean> {
    return (await this.store?.isWritten()) ?? true;
  }

  /** Why nobody can have an account of this name. Empty if he can, or has it. */
  objectionTo(name: string): string {
    if (this.accounts.has(name)) return '';
    if (!seenOf(name)) return '账号无效';
    if (name.replace(JOINTS, '').search(UNSEEN) >= 0) return '账号里有看不见的字符，请重新输入';
    if (widthOf(name) > MOST_WIDTH) return '账号太长了，最多十二个汉字或二十四个字母';
    if (isOfficial(name)) return '这个账号会让人以为是官方，请换一个';
    return this.isTaken(name) ? '这个账号看起来和别人的名字一样，请换一个' : '';
  }

  /** Nobody needs to sign up. */
  login(name: string, address = ''): Account | null {
    return this.accounts.get(name) ?? (this.objectionTo(name) ? null : this.open(name, address));
  }
  /** A new account, whoever has a name that looks like it. */
  open(wanted: string, address = ''): Account {
    const name = copyOf(wanted);
    this.noteLook(name);
    const isNew = { token: newToken(), actors: [], servers: [], client: null, address };
    const account = { id: ++this.lastId, name, accounts: this, ...isNew };
    this.accounts.set(name, account);
    this.visitors.set(address, (this.visitors.get(address) ?? new Set()).add(account));
    this.forgetVisitor();
    return account;
  }

  /** Ends the one before: whoever comes last plays. */
  renewToken(account: Account): string {
    account.token = newToken();
    this.proofs.delete(account);
    if (account.actors.length) this.save(account);
    return account.token;
  }

  /** Else whoever types one name after the other would fill the memory. */
  private forgetVisitor(): void {
    const crowds = [...this.visitors.values()].sort((a, b) => b.size - a.size);
    if (crowds.reduce((sum, { size }) => sum + size, 0) <= MOST_VISITORS) return;
    const first = [...crowds[0]!].find(({ client }) => !client);
    if (!first) return;
    this.removeVisitor(first);
    this.accounts.delete(first.name);
    this.noteLook(first.name, -1);
  }
  private removeVisitor(account: Account): void {
    const crowd = this.visitors.get(account.address);
    crowd?.delete(account);
    if (!crowd?.size) this.visitors.delete(account.address);
  }

  /** Whether somebody who knows this password may play. The first one that is given to an account belongs to it. */
  async admits(account: Account, password: string): Promise<boolean> {
    if (!account.seal && password) {
      const seal = await sealOf(password);
      account.seal ??= seal; // another one may have been quicker
      if (account.seal === seal && account.actors.length) this.save(account);
    }
    return !account.seal || opens(account.seal, password);
  }

  find(name: string): Account | null {
    return this.accounts.get(name) ?? null;
  }

  /** Nobody meets the heroes of this account until the next start. Their names stay taken, and they stay saved. */
  hide(name: string): void {
    for (const { id } of this.find(name)?.actors ?? []) {
      this.heroes.delete(id);
      this.hidden.add(id);
    }
    this.accounts.delete(name);
  }

  /** Every hero of the game, whether he plays now or not. Nobody may wait until all were looked through: see `register`. */
  get actors(): readonly Actor[] {
    return [...this.heroes.values()];
  }
  actorOf(id: number): Actor | null {
    return this.heroes.get(id) ?? null;
  }
  /** The first of all, or of the others. */
  eldest(besides: Actor | null = null): Actor | null {
    for (const actor of this.heroes.values()) if (actor !== besides) return actor;
    return null;
  }
  /** Those who still exist. */
  actorsOf(ids: readonly number[]): readonly Actor[] {
    return ids.flatMap((id) => this.heroes.get(id) ?? []);
  }
  /** Somebody who had this number never comes back. */
  isDeleted(id: number): boolean {
    return !this.heroes.has(id) && !this.hidden.has(id);
  }

  /** The account whose token this is. */
  check(name: string, token: string): Account | null {
    const account = this.find(name);
    if (account && isSame(this.proofs.get(account) ?? '', proofOf(token))) {
      account.token = token;
      this.proofs.delete(account);
    }
    return account && isSame(account.token, token) ? account : null;
  }

  /** Two heroes never have the same name: the later one gets his number behind it. */
  createActor(account: Account, server: number, look: Pick<Actor, 'name' | 'sex' | 'job' | 'icon'>): Actor {
    const id = ++this.lastId;
    const name = this.names.has(look.name) ? `${look.name}${id}` : look.name;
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
    this.heroes.set(id, actor);
    this.takeName(name);
    this.removeVisitor(account);
    this.save(account);
    return actor;
  }

  /** Also of an account: until they choose another name, heroes are known by that. */
  isTaken(name: string): boolean {
    return this.looks.has(lookOf(name));
  }
  private noteLook(name: string, more = 1): void {
    const look = lookOf(name);
    const count = (this.looks.get(look) ?? 0) + more;
    if (count) this.looks.set(look, count);
    else this.looks.delete(look);
  }
  private takeName(name: string): void {
    this.names.add(name);
    this.noteLook(name);
  }
  private freeName(name: string): void {
    this.names.delete(name);
    this.noteLook(name, -1);
  }
  rename(actor: Actor, name: string): void {
    this.freeName(actor.name);
    this.takeName(name);
    actor.name = name;
    ownNameOf(actor).isChosen = true;
    this.save(actor.account);
  }

  /** For what has a number of its own among heroes. Nobody has ever had it, nor will. */
  takeNumber(): number {
    return ++this.lastId;
  }

  deleteActor(actor: Actor): void {
    const { account } = actor;
    account.actors = account.actors.filter((one) => one !== actor);
    this.heroes.delete(actor.id);
    this.freeName(actor.name);
    bequeath(actor);
    this.save(account);
  }
}

/**
 * Heroes who play are saved every few seconds, others only here. What is saved in one breath is written as one: whatever
 * changes several heroes ends with `save(buyer, seller)`, and after a crash all of it holds, or nothing.
 */
export function save(...actors: readonly Actor[]): void {
  for (const { account } of actors) account.accounts.save(account);
}

/**
 * What a part of the game remembers of every hero, also after a restart. It has to be plain data:
 *
 *     const bagsOf = keep('bags', () => ({ lastSeries: 0, bags: new Map<BagType, Item[]>() }));
 *
 * What a hero lacks because he was saved by an older version, he gets as a newcomer does. Whatever else has a memory, such
 * as a guild, can be remembered in the same way: `keep('studies', (guild: Guild) => …)`.
 */
export function keep<State extends Record<string, unknown>, Owner extends Pick<Actor, 'memory'> = Actor>(
  name: string,
  make: (owner: Owner) => State,
): (owner: Owner) => State {
  claim(name);
  const complete = new WeakSet<object>();
  return (owner) => {
    const known = owner.memory.get(name) as State | undefined;
    if (known && complete.has(known)) return known;
    const state = { ...make(owner), ...known };
    complete.add(state);
    owner.memory.set(name, state);
    return state;
  };
}

const ownNameOf = keep('ownName', () => ({ isChosen: false }));

/** Until he chooses another, everybody knows a hero by the name of his account. A backslash would begin that of his guild. */
export const shownName = (actor: Actor): string =>
  ownNameOf(actor).isChosen ? actor.name : actor.account.name.replaceAll('\\', '');
