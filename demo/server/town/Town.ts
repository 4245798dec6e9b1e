import { accountOf, CAST, type Role } from '../../residents/cast';
import type { GameServer } from '../above';
import type { Accounts, Actor } from '../accounts/Accounts';
import { TOWNS, townOf } from '../accounts/homeServers';
import { openDay } from '../accounts/opening';
import { attempt } from '../attempt';
import type { Player } from '../hero/Player';
import { isHere } from '../hero/residents';
import { inTurns } from '../inTurns';
import type { Comrade } from '../world/Comrade';
import { grow } from './growth';
import { keepGuilds, settleGuilds } from './guilds';
import { bring } from './lamps';
import { stroll } from './stroll';
import { Talk } from './Talk';

export interface Resident {
  readonly actor: Actor;
  readonly role: Role;
}
/** What residents do by themselves in a part of the game, decided once a second while somebody plays. */
export type Habit = (town: Town, now: number) => void;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** A hero like any other: whatever looks for heroes finds him. */
function settle(accounts: Accounts, role: Role): Resident {
  const name = accountOf(role);
  const account = accounts.find(name) ?? accounts.open(name);
  const look = { name: role.name, sex: 1, job: 1, icon: role.hero };
  const [known] = account.actors;
  const actor = known ?? accounts.createActor(account, role.town, look);
  if (!known) accounts.rename(actor, actor.name);
  return { actor, role };
}

/** Heroes whom nobody plays live on the home servers, so that somebody is always there. */
export class Town {
  readonly residents: readonly Resident[];
  /** What is said in each town, by its number. */
  private readonly talks: ReadonlyMap<number, Talk>;
  /** Where heroes of all servers hear each other: there residents only answer. */
  readonly crossTalk: Talk;
  /** Those who stand among players now, by their numbers. */
  readonly comrades = new Map<number, Comrade>();
  /** Who is there by the clock. */
  there: readonly Resident[] = [];
  private due: readonly (readonly [at: number, act: () => void])[] = [];
  private day = 0;
  private minute = 0;
  /** In which the war last went on without players. */
  private hour = 0;
  private beat: NodeJS.Timeout | undefined;
  private readonly habits: readonly Habit[];

  constructor(
    /** That of the home servers. */
    readonly server: GameServer,
    readonly luck = Math.random,
  ) {
    this.habits = [stroll, keepGuilds, ...server.systems.flatMap(({ habit }) => habit ?? [])];
    this.residents = CAST.map((role) => settle(server.accounts, role));
    this.talks = new Map(TOWNS.map((town) => [town, new Talk(luck)]));
    this.crossTalk = new Talk(luck, false);
    this.wake(server.world.clock());
    settleGuilds(this);
  }

  /** Without residents, those of earlier starts stay away, and their names stay theirs. */
  static leave(accounts: Accounts): void {
    for (const role of CAST) accounts.hide(accountOf(role));
  }

  /** In the town of somebody from that server. */
  talkOf(server: number): Talk {
    return this.talks.get(townOf(server))!;
  }

  /** Those who are in the game now. */
  get players(): readonly Player[] {
    const { server } = this;
    return [server, server.crossServer].flatMap((one) =>
      [...(one?.clients ?? [])].flatMap(({ player }) => player ?? []),
    );
  }

  live(): void {
    const beat = (): unknown => (this.players.length ? this.tick(this.server.world.clock()) : this.goOn());
    beat();
    this.beat = setInterval(beat, SECOND);
  }
  /** Nobody is there. The war goes on, or whoever comes next would wait for all that has happened in it. */
  private goOn(): void {
    const hour = Math.floor(this.server.world.clock() / HOUR);
    if (hour !== this.hour) attempt('The war', () => bring(this.server.accounts));
    this.hour = hour;
  }
  stop(): void {
    clearInterval(this.beat);
  }

  /** One of them answers, joins or bids in a moment: `town.soon(now + 5000, () => befriend(one.actor, player.actor))`. */
  soon(at: number, act: () => void): void {
    this.due = [...this.due, [at, act]];
  }

  tick(now: number): Promise<void> {
    if (Math.floor(now / MINUTE) !== this.minute) this.wake(now);
    const ready = this.due.filter(([at]) => at <= now).map(([, act]) => act);
    this.due = this.due.filter(([at]) => at > now);
    return inTurns('A resident', [...ready, ...this.habits.map((habit) => () => habit(this, now))], (act) => act());
  }

  /** Each minute somebody comes or goes, and each day they have grown. */
  private wake(now: number): void {
    this.minute = Math.floor(now / MINUTE);
    this.there = this.residents.filter(({ role }) => isHere(role, now));
    const day = openDay(now);
    if (day !== this.day) for (const { actor, role } of this.residents) grow(actor, role, day);
    this.day = day;
  }
}
