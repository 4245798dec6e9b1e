import type { Fields } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { CostEntry, CostList, RewardList } from '../../../src/config/struct/cells';
import type { Actor } from '../accounts/Accounts';
import { attempt } from '../attempt';
import type { Client } from '../door/Client';
import type { GameServer } from '../door/GameServer';
import { systems } from '../systems';
import { kindOf } from '../systems/Bag10';
import { numbers } from '../systems/Property2';
import type { Goods, Moments } from '../systems/system';
import { Hero } from '../world/Hero';
import { settle } from './settle';

/** A hero who is in the game now. */
export class Player {
  /** As others meet him. */
  readonly hero: Hero;

  constructor(
    readonly actor: Actor,
    readonly client: Client,
  ) {
    this.hero = new Hero(this);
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
    for (const part of systems) attempt(`"${moment}" of system ${part.id}`, () => part[moment]?.(this));
  }

  /** Takes a price so many times over. If anything is missing he keeps everything, and the answer is false. */
  pay(price: CostList, times = 1): boolean {
    // The number often comes from the player. For less than none of something he would be paid.
    const due = times >= 1 ? settle(price, times, (goods) => keeperOf(goods).count(this, goods)) : null;
    for (const goods of due ?? []) keeperOf(goods).take(this, goods);
    return !!due;
  }

  gain(rewards: RewardList, times = 1): void {
    for (const reward of rewards) keeperOf(reward).give(this, { ...reward, count: reward.count * times });
  }
}

/** Who keeps goods of a kind. Most are numbers of the hero. */
function keeperOf({ type, id }: CostEntry): Goods {
  if (type === Prop.Item) for (const { things } of systems) if (things?.[kindOf(id)]) return things[kindOf(id)]!;
  for (const { goods } of systems) if (goods?.[type as Prop]) return goods[type as Prop]!;
  return numbers;
}
