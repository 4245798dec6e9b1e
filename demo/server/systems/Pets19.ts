/*
 * Looks after a hero's pets: their levels, stars, refined talents, places in the fight, and the
 * summoning of new ones. Client messages arrive in pets19 and are mostly passed on to the
 * functions above it. Where something costs, payment follows the checks and comes before any
 * change. Pets lie in the actor's roster and change through store and remove, which also tell the
 * client. Offers, wish and pity count are kept in the hero's properties instead.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { companions } from '../../tables/growth/companions';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import { isTravelling } from '../hero/expeditions';
import type { Goods } from '../hero/goods';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import {
  BREEDS,
  isInFight,
  itPet,
  learn,
  type OwnPet,
  PLACES,
  petOf,
  QUALITIES,
  qualityOf,
  RULES,
  reroll,
  rosterOf,
  toMessage,
} from '../hero/pets';
import { change, tell } from '../hero/presence';
import { tip } from '../hero/tip';
import { pick, pickByShare } from '../luck';
import { isAlive, system } from './system';

const { achieve_PetFight, achieve_PetLvUp } = gameProto.enum_def.AchieveEventID;
/**
 * Rates are counted in ten-thousandths: 40 of something at a rate of 2_500 makes 40 * 2_500 /
 * 10_000 = 10.
 */
const WHOLE = 10_000;

/** Why the client is told about pets: it shows each differently. */
enum News {
  All = 1,
  Gained = 2,
  Level = 3,
  Star = 4,
  Other = 5,
  Refined = 6,
  Answered = 7,
}

const tellPets = (actor: Actor, type: News, pets: readonly OwnPet[]): void =>
  tell(actor, gameProto.s_pet_update_1, { type, pet_info: pets.map(toMessage) });

/**
 * Takes a new pet as well as a changed one, since its number decides which entry is filled. The
 * fund value only climbs here: levels 30 and 20 make 50, and it stays 50 when the first pet goes
 * and the second reaches 21.
 */
function store(actor: Actor, type: News, pet: OwnPet): void {
  const { pets } = rosterOf(actor);
  pets.set(pet.serise_id, pet);
  tellPets(actor, type, [pet]);
  const total = [...pets.values()].reduce((sum, { level }) => sum + level, 0);
  // The fund's rewards stay within reach when he lets a pet go.
  if (total > propertyOf(actor, Prop.growUpFundVal2)) change(actor, { [Prop.growUpFundVal2]: total });
}

function remove(actor: Actor, pets: readonly OwnPet[]): void {
  for (const { serise_id } of pets) rosterOf(actor).pets.delete(serise_id);
  if (pets.length) tell(actor, gameProto.s_pet_remove_2, { remove_serise: pets.map(({ serise_id }) => serise_id) });
}

function adopt(actor: Actor, id: number): void {
  const roster = rosterOf(actor);
  const serise_id = ++roster.lastNumber;
  const newcomer = { serise_id, id, level: 0, star: 1, talents: learn([]), last_refine: [], last_refine_flag: 0 };
  store(actor, News.Gained, newcomer);
}

/** Nothing holds it: it can be given away. */
const isFree = (actor: Actor, { serise_id }: OwnPet): boolean =>
  !isInFight(actor, serise_id) && !isTravelling(actor, serise_id);

/** An item that stands for a pet is the pet. */
const KINDS = new Map([...BREEDS.values()].map(({ id, pet_item }) => [pet_item, id]));
const goods: Goods = {
  // Pets that fight or travel don't count, just as take passes them over. Both filters have to
  // stay alike, or more would be promised than can be taken.
  count: (actor, { id }) =>
    [...rosterOf(actor).pets.values()].filter((pet) => pet.id === KINDS.get(id) && isFree(actor, pet)).length,
  give(actor, { id, count: times }) {
    for (let i = 0; i < times; i++) adopt(actor, KINDS.get(id)!);
  },
  /** The weakest first. */
  take(actor, { id, count: times }) {
    const free = [...rosterOf(actor).pets.values()].filter((pet) => pet.id === KINDS.get(id) && isFree(actor, pet));
    const weakest = free.sort((a, b) => a.star - b.star || a.level - b.level);
    remove(actor, weakest.slice(0, times));
  },
};

// Growing

function raiseLevel(player: Player, number: number): void {
  // The price is that of the level the pet has now: the step from 4 to 5 is evaluated with level
  // 4.
  const pet = petOf(player.actor, number);
  if (!pet || pet.level >= RULES.max_lv) return;
  if (!player.pay(evaluateCosts(qualityOf(pet).lv_consume, { method: 'pets', level: pet.level }))) return;
  store(player.actor, News.Level, { ...pet, level: pet.level + 1 });
  count(player.actor, achieve_PetLvUp);
}

/**
 * Each equal pet brings its stars, also from afar: its trip ends as if it were there. Those that aren't needed for the
 * highest star stay.
 */
function raiseStar(player: Player, number: number, offered: readonly number[]): void {
  const { actor } = player;
  const pet = petOf(actor, number);
  if (!pet) return;
  // A refining that awaits its answer holds a whole set of talents. Accepting it after new stars
  // would overwrite what learn has added for them.
  if (pet.last_refine.length) return tip(player, '先在洗炼中选定天赋');
  const isFood = (one: OwnPet | undefined): one is OwnPet =>
    !!one && one !== pet && one.id === pet.id && !isInFight(actor, one.serise_id);
  // A number sent twice counts once, or the same pet would bring its stars twice. A single unfit
  // pet turns down the whole request.
  const food = [...new Set(offered)].map((one) => petOf(actor, one));
  if (!food.length || !food.every(isFood)) return;
  const eaten: OwnPet[] = [];
  let { star, talents } = pet;
  // With a max_star of 5, a pet of 3 stars that is offered two pets of 2 stars reaches 5 with the
  // first, and the second isn't eaten. Each star gained calls learn once.
  for (const one of food) {
    if (star >= RULES.max_star) break;
    eaten.push(one);
    for (let i = 0; i < one.star && star < RULES.max_star; i++) {
      star++;
      talents = learn(talents);
    }
  }
  if (!eaten.length) return;
  // The eaten go first, so that store sums the levels without them. Only their level costs come
  // back, as their stars have moved on.
  remove(actor, eaten);
  for (const one of eaten) player.gain(worthOf(one, 0, 0, RULES.decompose_rate_2));
  store(actor, News.Star, { ...pet, star, talents });
}

/** What its stars and levels were worth, at these rates. */
function worthOf(pet: OwnPet, stars: number, starRate: number, levelRate: number): RewardList {
  const { decompose_rewards, lv_consume } = qualityOf(pet);
  // A pet at level 3 has paid the prices of levels 0, 1 and 2, the very ones evaluated here.
  const levels = Array.from({ length: pet.level }, (_, level) => evaluateCosts(lv_consume, { method: 'pets', level }));
  const sums = new Map<string, RewardList[number]>();
  // Shares of the same thing are added as fractions and rounded down once at the end: 3 and 3 at
  // half the rate make 3, where rounding each would leave 2.
  const add = (entry: RewardList[number], rate: number): void => {
    const key = `${entry.type} ${entry.id}`;
    sums.set(key, { ...entry, count: (sums.get(key)?.count ?? 0) + (entry.count * rate) / WHOLE });
  };
  add({ ...decompose_rewards[0]!, count: decompose_rewards[0]!.count * stars }, starRate);
  for (const entry of levels.flat()) add(entry, levelRate);
  return [...sums.values()]
    .map((entry) => ({ ...entry, count: Math.floor(entry.count) }))
    .filter((entry) => entry.count > 0);
}

function reset(player: Player, number: number): void {
  const pet = petOf(player.actor, number);
  if (!pet || (pet.level < 1 && pet.star < 2) || !player.pay(RULES.reset_cost)) return;
  // One star stays with the pet, so 4 stars are paid as 3. In release nothing stays, and all 4
  // count.
  player.gain(worthOf(pet, pet.star - 1, RULES.reset_rate_1, RULES.reset_rate_2));
  const talents = pet.talents.slice(0, 1).map(({ id }) => ({ id, level: 1 }));
  store(player.actor, News.Other, { ...pet, level: 0, star: 1, talents, last_refine: [], last_refine_flag: 0 });
}

function release(player: Player, number: number): void {
  const pet = petOf(player.actor, number);
  if (!pet || rosterOf(player.actor).pets.size < 2) return;
  if (isInFight(player.actor, number)) return tip(player, '上阵中的宠物不能放生，请先卸下');
  if (isTravelling(player.actor, number)) return tip(player, '探险中的宠物不能放生');
  remove(player.actor, [pet]);
  player.gain(worthOf(pet, pet.star, RULES.decompose_rate_1, RULES.decompose_rate_2));
}

function refine(player: Player, number: number, flag: number): void {
  const pet = petOf(player.actor, number);
  if (!pet || pet.star < RULES.unlock_refine_star || pet.last_refine.length) return;
  // Each slot has its bit: a flag of 5 is 1 + 4 and locks slots 0 and 2. Dividing also works for
  // flags beyond the 32 bits that & can handle.
  const isLocked = (slot: number): boolean => Math.floor(flag / 2 ** slot) % 2 === 1;
  const locks = pet.talents.filter((_, slot) => isLocked(slot)).length;
  if (locks === pet.talents.length) return tip(player, '请至少保留一个未锁定的天赋');
  const keys = locks ? [{ ...RULES.refine_lock_cost[0]!, count: locks }] : [];
  if (!player.pay([RULES.refine_cost[0]!, ...keys])) return;
  // Rebuilt from the slots that exist, so surplus bits aren't kept: with two talents, a flag of 5
  // is stored as 1.
  const last_refine_flag = pet.talents.reduce((sum, _, slot) => sum + (isLocked(slot) ? 2 ** slot : 0), 0);
  store(player.actor, News.Refined, { ...pet, last_refine: reroll(pet.talents, isLocked), last_refine_flag });
}

/**
 * Yes or no, the pending talents are cleared, which opens the way for refine and raiseStar again.
 */
function answer({ actor }: Player, number: number, isOk: boolean): void {
  const pet = petOf(actor, number);
  if (!pet?.last_refine.length) return;
  store(actor, News.Answered, {
    ...pet,
    talents: isOk ? pet.last_refine : pet.talents,
    last_refine: [],
    last_refine_flag: 0,
  });
}

/** Into a place of the fight, from 1; with 0 out of it. */
function place(player: Player, number: number, index: number): void {
  const { actor, hero } = player;
  // Index 0 looks up PLACES[-1], which is undefined: there is no place and no condition, and the
  // pet merely leaves where it stood.
  const property = PLACES[index - 1];
  const condition = RULES.pet_battle_condition[index - 1];
  if (!petOf(actor, number) || (index && !property)) return;
  if (condition && !meets(actor, [condition])) return tip(player, '这个位置尚未解锁');
  // Whatever place the pet holds is emptied, and the target is spread over that afterwards. So it
  // never stands in two places, and one that is put where it already stands isn't lost.
  const left = PLACES.filter((one) => propertyOf(actor, one) === number).map((one) => [one, 0]);
  hero.change({ ...Object.fromEntries(left), ...(property && { [property]: number }) });
  hero.scene?.callPets(hero);
  if (property) count(actor, achieve_PetFight);
}

// Summoning

const OFFERS = [Prop.SummonPetID_1, Prop.SummonPetID_2, Prop.SummonPetID_3].slice(0, RULES.summon_count);
const POOL = rowsOf(companions, 'CFG_PetBook').flatMap(({ item }) => item);
/** Three of a kind would be no choice. */
function draw(): number[] {
  // Each pick leaves the set, so the next is weighed by its book share among the rest.
  const left = new Set(POOL);
  return OFFERS.map(() => {
    const one = pickByShare([...left], ({ book }) => book);
    left.delete(one);
    return KINDS.get(one.id)!;
  });
}
const PITY = RULES.update_summon_times[1]!;

/**
 * A sure offer puts the wished kind first if luck has left it out; without a wish, a random breed
 * of wish_quality takes its part. The flag returns to 0, so that the new offers can be summoned.
 */
function offer(player: Player, isSure = false): void {
  const kinds = draw();
  const best = [...BREEDS.values()].filter(({ quality }) => quality === RULES.wish_quality);
  const wished = propertyOf(player.actor, Prop.WishPetID) || pick(best).id;
  if (isSure && !kinds.includes(wished)) kinds[0] = wished;
  const values = Object.fromEntries(OFFERS.map((property, i) => [property, kinds[i]!]));
  player.hero.change({ ...values, [Prop.SummonPetFlag]: 0 });
}

function redraw(player: Player, type: number): void {
  const isPaid = type === 1 ? useAd(player, RULES.update_summon_ads) : player.pay(RULES.update_summon_cost);
  if (!isPaid) return;
  const times = propertyOf(player.actor, Prop.TotalSummonPetTimes) + 1;
  // This redraw is counted already: were PITY 10, the tenth would be sure, and 10 % 10 would start
  // again from 0.
  offer(player, times >= PITY);
  player.hero.change({ [Prop.TotalSummonPetTimes]: times % PITY });
}

function summon(player: Player, index: number): void {
  const property = OFFERS[index - 1];
  const breed = property && BREEDS.get(propertyOf(player.actor, property));
  const flag = propertyOf(player.actor, Prop.SummonPetFlag);
  // Offer 3 has bit 4: if offer 1 is gone, the flag goes from 1 to 5. Adding is enough, since a
  // bit that is already set ends the call before payment.
  const bit = 2 ** (index - 1);
  if (!breed || flag & bit || !player.pay(QUALITIES.get(breed.quality)!.summon_consume)) return;
  player.hero.change({ [Prop.SummonPetFlag]: flag + bit });
  adopt(player.actor, breed.id);
}

/** Pets: called, fed, taught, and taken along. */
export const pets19 = system(
  19,
  FuncId.Pet,
  {
    c_pet_level_up_1: (player, { serise_id }) => raiseLevel(player, serise_id),
    c_pet_star_up_2: (player, { serise_id, cost_pets }) => raiseStar(player, serise_id, cost_pets),
    c_pet_reset_3: (player, { serise_id }) => reset(player, serise_id),
    c_pet_decompose_4: (player, { serise_id }) => release(player, serise_id),
    c_pet_refine_5: (player, { serise_id, lock_flag }) => refine(player, serise_id, Number(lock_flag)),
    c_pet_refine_confirm_6: (player, { serise_id, is_ok }) => answer(player, serise_id, is_ok === 1),
    c_pet_battle_7: (player, { serise_id, index }) => place(player, serise_id, index),
    c_pet_summon_8: (player, { index }) => summon(player, index),
    c_pet_summon_update_9: (player, { type }) => redraw(player, type),
    c_pet_wish_10(player, { id }) {
      if (BREEDS.get(id)?.quality === RULES.wish_quality) player.hero.change({ [Prop.WishPetID]: id });
    },
  },
  {
    check: isAlive,
    things: { [itPet]: goods },
    enter(player) {
      // Offers are drawn only while the first is empty, so coming back doesn't give a free redraw.
      if (!propertyOf(player.actor, OFFERS[0]!)) offer(player);
      tellPets(player.actor, News.All, [...rosterOf(player.actor).pets.values()]);
    },
  },
);
