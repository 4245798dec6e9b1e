/*
 * Supplies sample data for the shared pieces, chosen so that their different states can be seen
 * together. Plain data stands in constants. Whatever needs the config tables or the player's model
 * is built by a function, so those are read at the call and not when the module loads. Actors are
 * copies of the player with another name, hero, weapon and health, and rewards are made from a
 * list of counts.
 */
import { App } from '../../../App';
import { CFG_Monster_Int } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { CFG_Hero } from '../../../config/newCfg/units/CFG_Hero';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { markup } from '../../../engine/parts/markup';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { MIDDLE } from '../../component/examples';
import type { ActorPropertyModel } from '../../data/ActorPropertyModel';
import type { VoItemData } from '../bag/model/VoItemData';
import type { Boss } from './fights/BossCard';
import type { Brief } from './heroes/HeadItem';
import type { HeroCardData } from './heroes/HeroCard';
import type { Gift } from './prices/GiftCard';
import type { Milestone } from './rewards/Milestones';
import type { Tier } from './rewards/TierRow';
import type { Rule } from './runs/BoxBagDescNode';
import type { Land } from './runs/LandCard';
import type { Floor } from './runs/TowerFloor';

export const examples: Examples = {
  [ViewId.ASSET_COMP_VIEW]: () => ({ proId1: Prop.StarCoin, proId2: Prop.BindStarCoin, margin: 40, position: MIDDLE }),
};

// What the shared pieces show in the gallery, in all their states.

const MINUTE = 60_000;

/** So much of some currencies. */
export const exampleRewards = (...counts: readonly number[]): VoItemData[] =>
  [Prop.BindDomain, Prop.Coin, Prop.StarCoin]
    .slice(0, counts.length)
    .map((type, i) => GlobalFunc.parseItem(0, type, counts[i]!)!);

/**
 * Each row is name, level and emblem level. The index supplies the rest: the second row has `i` =
 * 1 and so gets `aid` 3 and icon 3. `String` and `Number` are there for the types, since a mixed
 * row is inferred as an array of `string | number`.
 */
export const EXAMPLE_PEOPLE: readonly Brief[] = [
  ['北辰', 98, 8],
  ['阿梨', 95, 7],
  ['雾隐的小刀', 88, 6],
  ['今天也要早睡', 84, 4],
].map(([name, lv, emblemLv], i) => ({
  aid: i + 2,
  guild: '',
  icon: { icon: i + 2, icon_frame: 0, icon_url: '' },
  name: String(name),
  lv: Number(lv),
  emblemLv: Number(emblemLv),
}));

/**
 * The `showColor` a row must have for `strongWeapon` to take it.
 */
const GRADE = 8;
/** Of the kind that suits the hero. Those of the first grades are smaller. */
export function strongWeapon(hero: number): number {
  // The hero's configured weapon serves as a pattern: its `type` and `sub_type` are what the
  // search compares.
  const usual = CFG_Item.getOrNull(CFG_Hero.getOrNull(hero)?.weapon ?? 0);
  const isOne = ({ type, sub_type, showColor }: CFG_Item): boolean =>
    type === usual?.type && sub_type === usual.sub_type && showColor === GRADE;
  // The first match in table order wins; 0 means that none was found.
  return CFG_Item.getList().find(isOne)?.id ?? 0;
}

/** Somebody who plays that hero. */
export function exampleActor(name: string, hero: number, health = 1): ActorPropertyModel {
  // A copy, so the changes below don't reach the player's own model. That model must exist by the
  // time of the call.
  const actor = App.acModel!.clone();
  actor.name = name;
  actor.setPropValue(Prop.HeroId, hero);
  actor.setPropValue(Prop.CREATURE_WeaponId, strongWeapon(hero));
  actor.setPropValue(Prop.Icon, hero);
  // `health` is a share of the maximum: 1 is full, 0.5 is half of `maxHp`.
  actor.setPropValue(Prop.CREATURE_HP, actor.maxHp * health);
  return actor;
}

/**
 * One member for each answer. A function, because `exampleActor` needs the player's model.
 */
export const exampleParty = (): HeroCardData[] => [
  { actor: exampleActor('青岚', 1), answer: 'waits', isSelf: true },
  { actor: exampleActor('阿梨', 2), answer: 'accepts', tag: '助战' },
  { actor: exampleActor('铁锚', 4), answer: 'refuses' },
];

/**
 * `land('forest')` gives `image/trips/forest`.
 */
const land = (picture: string): string => `image/trips/${picture}`;
/**
 * One chosen, one with a tag and a dot, one locked.
 */
export const EXAMPLE_LANDS: readonly Land[] = [
  { picture: land('forest'), name: '翠语森林', note: '1-19', isChosen: true },
  { picture: land('desert'), name: '金沙海', note: '20-31', tag: '速通', hasDot: true },
  { picture: land('temple'), name: '云顶神殿', note: '56-70', lock: '56级解锁' },
];
/**
 * Listed from the highest floor down, with `isLast` on the first entry and the passed floor at the
 * end.
 */
export const EXAMPLE_FLOORS: readonly Floor[] = [
  { number: 5, state: 'closed', lock: '等级达到70级解锁', isLast: true },
  { number: 4, state: 'closed' },
  { number: 3, state: 'closed' },
  { number: 2, state: 'open', isChosen: true },
  { number: 1, state: 'passed', hasDot: true, leadsOn: true },
];

/**
 * Several monsters can share an icon, so the second filter keeps the first row of each, leaving
 * three bosses at most. By position, the second is chosen and has a dot, and the third comes back
 * in 12.7 * 60,000 = 762,000 ms. Icons are compared as text, hence the template string.
 */
export const exampleBosses = (): Boss[] =>
  CFG_Monster_Int.getList()
    .filter(({ icon }) => ['2052', '2151', '2251'].includes(`${icon}`))
    .filter(({ icon }, i, all) => all.findIndex((other) => other.icon === icon) === i)
    .map(({ id }, i) => ({ monster: id, isChosen: i === 1, hasDot: i === 1, backIn: i === 2 ? 12.7 * MINUTE : 0 }));

// biome-ignore format: a table
export const exampleGifts = (): Gift[] => [
  { name: '灯会问候', picture: 'image/large/red_packet', items: exampleRewards(10, 5000), price: '免费', isFree: true,
    limit: '限购(0/1)' },
  { name: '骑手的行囊', picture: 'image/large/gift_bag', items: exampleRewards(60, 12_000, 30), price: '180',
    currency: 'ui/common/common/currency-diamond', oldPrice: '300', discount: '6折', limit: '限购(0/3)',
    badge: '星光特权专属' },
  { name: '灯谜礼盒', picture: 'image/large/chest_gold', items: exampleRewards(80, 20_000), price: '30元',
    oldPrice: '60元', discount: '5折', limit: '限购(2/2)', isSoldOut: true },
];

/**
 * `progress` is what has been reached, then what is needed: 36 of 30 is due, 12 of 30 comes later.
 * The last tier has none. The number of counts given to `exampleRewards` also varies, so rows hold
 * one to three rewards.
 */
export const exampleTiers = (): Tier[] => [
  { text: markup`30元`, progress: [36, 30], items: exampleRewards(110, 5000), state: 'due' },
  {
    text: markup`口哨消耗<color=#eed757>30</color>`,
    progress: [12, 30],
    items: exampleRewards(150, 8000, 4),
    state: 'later',
    canGo: true,
  },
  { text: markup`68元`, progress: [36, 68], items: exampleRewards(224, 12_000), state: 'later' },
  { text: markup`6元`, items: exampleRewards(38), state: 'taken' },
];
/**
 * Tiers without `progress`, the last with a text of two lines in a smaller size.
 */
export const examplePasses = (): Tier[] => [
  { text: markup`首次通关`, items: exampleRewards(90), state: 'taken' },
  { text: markup`<color=#eed757>300秒</color>通关`, items: exampleRewards(30), state: 'due' },
  {
    text: markup`<size=20><color=#eed757>600秒</color>通关<br/>/通关<color=#eed757>冰封长廊</color></size>`,
    items: exampleRewards(75),
    state: 'later',
  },
];
/**
 * Goals rise in growing steps of 3, 5 and 7 million, so they aren't evenly spaced.
 */
export const EXAMPLE_MILESTONES: readonly Milestone[] = [
  { goal: 1_000_000, state: 'taken' },
  { goal: 4_000_000, state: 'due' },
  { goal: 9_000_000, state: 'later' },
  { goal: 16_000_000, state: 'later' },
];

/**
 * The first description has a coloured word, the others are plain.
 */
export const EXAMPLE_RULES: readonly Rule[] = [
  { icon: 'type-nature', desc: markup`怪物惧怕<color=#30e57c>自然</color>` },
  { icon: 'func-bag', desc: markup`最多携带7把武器` },
  { icon: 'box-ready', desc: markup`每波之后开启宝箱` },
];
