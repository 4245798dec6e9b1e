import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { CostEntry, CostList, RewardEntry, RewardList } from '../../../src/config/struct/cells';
import type { Actor } from '../accounts/Accounts';
import { numbers } from './body';
import { kindOf } from './pieces';
import { tell } from './presence';
import { settle } from './settle';

type ItemType = gameProto.enum_def.ItemType;

/** How one kind of prices and rewards is kept. */
export interface Goods {
  /** How many he has. */
  count(actor: Actor, goods: CostEntry): number;
  give(actor: Actor, goods: RewardEntry): void;
  /** Never more than he has. */
  take(actor: Actor, goods: CostEntry): void;
}

/** Who keeps what, as the parts of the game have said. */
export const keepers = { goods: new Map<Prop, Goods>(), things: new Map<ItemType, Goods>() };

/** They hear of all that heroes use up. */
export const spenders: ((actor: Actor, goods: CostEntry) => void)[] = [];

/** Takes a price so many times over. If anything is missing he keeps everything, and the answer is false. */
export function pay(actor: Actor, price: CostList, times = 1): boolean {
  // The number often comes from the player. For less than none of something he would be paid.
  const due = times >= 1 ? settle(price, times, (goods) => keeperOf(goods).count(actor, goods)) : null;
  for (const goods of due ?? []) {
    keeperOf(goods).take(actor, goods);
    for (const hear of spenders) hear(actor, goods);
  }
  return !!due;
}

/** They hear of all that heroes get. */
export const witnesses: ((actor: Actor, rewards: RewardList, times: number) => void)[] = [];

export function gain(actor: Actor, rewards: RewardList, times = 1): void {
  for (const hear of witnesses) hear(actor, rewards, times);
  for (const reward of rewards) keeperOf(reward).give(actor, { ...reward, count: reward.count * times });
}

/** They hear of what heroes win on their way or in a run, and not of what is bought, drawn or sent. */
export const cheerers: ((actor: Actor, rewards: RewardList) => void)[] = [];
export function win(actor: Actor, rewards: RewardList): void {
  for (const hear of cheerers) hear(actor, rewards);
  gain(actor, rewards);
}

export const owned = (actor: Actor, goods: CostEntry): number => keeperOf(goods).count(actor, goods);
/** One entry for each thing, however often it came. Of pieces, each is another one. */
export function summed(awards: RewardList): RewardList[number][] {
  const sums = new Map<string | object, RewardList[number]>();
  for (const award of awards) {
    const { count, ...thing } = award;
    const isPiece = award.type === Prop.Item && StdItemType.isEquip(kindOf(award.id));
    const key = isPiece ? award : JSON.stringify(thing);
    sums.set(key, { ...award, count: count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
}

/** The same, and his page shows what it was. */
export function present(actor: Actor, rewards: RewardList): void {
  gain(actor, rewards);
  tell(actor, gameProto.s_common_show_awards_7, { awards: summed(rewards) });
}

/** Who keeps goods of a kind. Most are numbers of the hero. */
const keeperOf = ({ type, id }: CostEntry): Goods =>
  (type === Prop.Item && keepers.things.get(kindOf(id))) || (keepers.goods.get(type) ?? numbers);
