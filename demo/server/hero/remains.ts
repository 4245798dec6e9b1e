import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { CostEntry, CostList, RewardList } from '../../../src/config/struct/cells';
import { THING } from '../../tables/items/things';
import { letterFor } from '../../tables/town/letters';
import { boundDiamonds, item, some } from '../../tables/words';
import type { Actor } from '../accounts/Accounts';
import { owned, pay } from './goods';
import { write } from './mail';

/** What nobody needs when its carnival has gone, and how many diamonds it brings then: less than anybody has paid for it. */
const WORTH: readonly (readonly [CostEntry, number])[] = [
  [item(THING.dice!), 9],
  [item(THING.goldDice!), 15],
  [item(THING.throwingKnife!), 3],
  [some(Prop.PhysicCoin, 1), 0.5],
];
const worthOf = ({ type, id, count }: CostEntry): number =>
  count * (WORTH.find(([one]) => one.type === type && one.id === id)?.[1] ?? 0);

/** What rewards are after the last day. */
export function exchange(rewards: RewardList): RewardList {
  const worth = Math.ceil(rewards.reduce((sum, one) => sum + worthOf(one), 0));
  return worth ? [...rewards.filter((one) => !worthOf(one)), boundDiamonds(worth)] : rewards;
}

/** The town takes back all that he holds of something, and pays by letter. */
export function takeBack(actor: Actor, goods: CostList): void {
  const held = goods.map((one) => ({ ...one, count: owned(actor, one) })).filter(({ count }) => count);
  if (held.length && pay(actor, held)) write(actor, { ...letterFor('rest'), items: exchange(held) });
}
