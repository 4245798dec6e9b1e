import type { Fields } from '#proto';
import type { CostList, RewardList } from '../../../src/config/struct/cells';
import type { Client, GameServer, Hero, Moments } from '../above';
import type { Actor } from '../accounts/Accounts';
import { attempt } from '../attempt';
import { gain, pay } from './goods';

/** A hero whom somebody plays, or has played until a moment ago. */
export class Player {
  /** As others meet him. */
  readonly hero: Hero;
  /** Whoever has gone may still stand in his fight. His page hears nothing of it. */
  isHere = true;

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
    if (this.isHere) this.client.send(type, fields);
  }
  /** A message that was written for several. */
  post(frame: Uint8Array): void {
    if (this.isHere) this.client.post(frame);
  }

  /** All parts of the game learn that it has come to this. */
  reach(moment: keyof Moments): void {
    if (moment === 'enter') this.isHere = true;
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
