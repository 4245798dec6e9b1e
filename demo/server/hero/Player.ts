import type { Fields } from '#proto';
import type { CostList, RewardList } from '../../../src/config/struct/cells';
import type { Client, GameServer, Hero, Moments } from '../above';
import type { Actor } from '../accounts/Accounts';
import { attempt } from '../attempt';
import { gain, pay } from './goods';

/** A hero who is in the game now. */
export class Player {
  /** As others meet him. */
  readonly hero: Hero;

  constructor(
    readonly actor: Actor,
    readonly client: Client,
  ) {
    this.hero = this.server.world.embody(this);
    actor.account.accounts.playing.add(actor);
  }

  get server(): GameServer {
    return this.client.server;
  }

  /** Fields that aren't given stay empty. */
  send<T>(type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void {
    this.client.send(type, fields);
  }

  /** All parts of the game learn that it has come to this. */
  reach(moment: keyof Moments): void {
    for (const part of this.server.systems) attempt(`"${moment}" of system ${part.id}`, () => part[moment]?.(this));
  }

  /** False if anything is missing. */
  pay(price: CostList, times?: number): boolean {
    return pay(this.actor, price, times);
  }
  gain(rewards: RewardList, times?: number): void {
    gain(this.actor, rewards, times);
  }
}
