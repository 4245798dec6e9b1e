/*
 * Plays the story as a client would and checks what tasks, kills and experience give a hero. The
 * long test takes one task after the other: it accepts it, does the deed that `DO` holds for the
 * kind of goal, raises the level if need be and claims the award. `DO` and the helpers before it
 * send the same requests as a window would, but give the hero the materials he needs. The clock
 * `now` is shared by the module and moves only when a skill is used. The shorter tests look at
 * single rules, such as what counts before a task is held.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { lessonOf, quests } from '../../tables/adventure/story';
import { armourId, gearId, relicId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { item, some } from '../../tables/words';
import type { Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { count, goalOf, isAwarded, isFinished } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { rosterOf } from '../hero/pets';
import { kindOf } from '../hero/pieces';
import { reward } from '../hero/reward';
import { HIGHEST_LEVEL, strengthOfHero } from '../hero/strength';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';
import { walkedTo } from '../world/Ground';
import { KINDS, Monster } from '../world/Monster';
import { VILLAGE } from '../world/Scene';
import { World } from '../world/World';

const accept = (player: Player) => ask(player, 'c_accept_quest_1');
const claim = (player: Player, id: number) => ask(player, 'c_get_achieve_award_2', { id });
const numbers = ({ actor }: Player, ...ids: Prop[]): number[] => ids.map((id) => propertyOf(actor, id));
/**
 * Looks through all bags at once by way of the hero's memory. It gives an empty list as long as he
 * has no bags there.
 */
const thingsOf = ({ actor }: Player, id: number): Item[] => {
  const kept = actor.memory.get('bags') as { bags: Map<number, Item[]> } | undefined;
  return [...(kept?.bags.values() ?? [])].flat().filter((one) => one.id === id);
};
/**
 * Adds up the counts, as one entry can stand for several pieces.
 */
const countOf = (player: Player, id: number): number => thingsOf(player, id).reduce((sum, { count }) => sum + count, 0);
const [HAT, GRAIL, OLD_SWORD] = [armourId(1, 0), relicId(10, 0), weaponId(2, 1)];
const GEM = 2701;
const ELEMENT_GEAR = gearId(0, 1);
/** The task that asks for five old pieces. */
const RECYCLING = 19;

/**
 * No fight takes place: a new monster is made and its reward is paid at once. What it leaves is
 * returned, not picked up.
 */
const kill = (player: Player, id: number) => reward(player, new Monster(KINDS.get(id)!, { x: 0, y: 0 }));
const { AchieveEventID } = gameProto.enum_def;
const { achieve_KillMonsterOnId, achieve_UseSkill, achieve_EnterScene } = gameProto.enum_def.AchieveEventID;
const { achieve_StrongWeapon, achieve_WeaponRefined, achieve_SoulCardLvUp, achieve_FuwenTakeOn } =
  gameProto.enum_def.AchieveEventID;
const [RUNE] = rowsOf(tables, 'CFG_FuWen');
/** The first place for soul cards. */
const CARD_PLACE = 16;
/** What these features do is tested with them. Here it only counts. */
const GROWTH: readonly number[] = [
  AchieveEventID.achieve_FubenIdCnt,
  AchieveEventID.achieve_Lottery,
  AchieveEventID.achieve_ArtifactSearch,
  AchieveEventID.achieve_TakeHeroId,
  AchieveEventID.achieve_TalentLv,
  AchieveEventID.achieve_PetFight,
  AchieveEventID.achieve_Actmount,
  AchieveEventID.achieve_CollectAct,
  AchieveEventID.achieve_ArenaTimes,
];
/** What a knight can do from the first day on. */
const LAMP_BLADE = 201;
/**
 * The world of the long test reads its time from here.
 */
let now = 1e6;
/** His task is no more than a talk. */
const talk = (player: Player) =>
  ask(player, 'c_finished_achieve_1', { id: quests[propertyOf(player.actor, Prop.QuestId) - 1]!.achieve });
/** The ways to the first and to the last lamp, which some tasks are about. */
const [FIRST_LAMP, LAST_LAMP] = [1015, 1016];
/**
 * This is a row of CFG_Teleport. The 10001 that `kill` gets further down is looked up in KINDS
 * instead.
 */
const SLIMES = 10_001;
/** Somebody stands there, and he stops so many pixels before it. */
const EARLY = 100;
/**
 * Puts him into the village, EARLY pixels to the left of where the way ends: with an end at x 500
 * he stands at 400. The move request that follows has the same start and destination, so he
 * reports a stop on that spot without walking.
 */
function goTo(player: Player, way = FIRST_LAMP): void {
  const { world } = player.server;
  const end = walkedTo(rowsOf(tables, 'CFG_Teleport').find(({ id }) => id === way)!);
  const { x, y } = { x: end.x - EARLY, y: end.y };
  world.travel(player, world.scene(VILLAGE)!, { x, y });
  ask(player, 'c_actor_move_1', { cur_x: x, cur_y: y, dest_x: x, dest_y: y });
}
/**
 * One call is one deed, and the long test calls it as often as the goal counts. `about` is the
 * first parameter of the goal, or 0 if it has none.
 */
const DO: Record<number, (player: Player, about: number) => void> = {
  [AchieveEventID.achieve_ClientFinish]: talk,
  [achieve_KillMonsterOnId]: kill,
  [achieve_EnterScene]: (player, scene) => {
    // Some of these goals name a lamp's way and not a scene. The world would be asked for a scene
    // with that number otherwise.
    if ([FIRST_LAMP, LAST_LAMP].includes(scene)) return goTo(player, scene);
    const { world } = player.server;
    world.travel(player, world.scene(scene)!, player.hero.lastEnd);
  },
  [achieve_UseSkill](player) {
    // The clock stands still by itself, so time has to pass here between two uses. The mana is
    // filled up for the same reason: a goal may ask for many uses in a row.
    now += 5000;
    player.hero.change({ [Prop.CREATURE_MP]: 100 });
    ask(player, 'c_start_use_skill_2', { skill_id: LAMP_BLADE });
  },
  [achieve_StrongWeapon](player) {
    player.gain([item(THING.strengthenStone, 50), some(Prop.Coin, 10_000)]);
    ask(player, 'c_equip_grid_strength_4', { pos: 0 });
  },
  [achieve_WeaponRefined](player) {
    // The sword is only material. It is used up on the weapon worn at place 0, which has to be
    // there.
    player.gain([item(OLD_SWORD)]);
    const materials = thingsOf(player, OLD_SWORD).map(({ series }) => series);
    ask(player, 'c_weapon_refined_5', { series: wornOf(player.actor).pieces.get(0)!.series, materials });
  },
  [achieve_SoulCardLvUp](player) {
    player.hero.change({ [Prop.BindDomain]: 0, [Prop.Doamin]: 0 }); // whoever has spent all gets on, too
    for (const request of ['c_soulcard_grid_unlock_13', 'c_soulcard_grid_strong_14'] as const)
      ask(player, request, { pos: CARD_PLACE });
  },
  /** He wears the one that the task before has given to him, with water for it. */
  [AchieveEventID.achieve_BlessRelic]: (player) => ask(player, 'c_relic_blessing_6', { type: kindOf(GRAIL) }),
  /** The shop's gift of the day. */
  [AchieveEventID.achieve_ShopBuy](player) {
    // The first item whose price is missing or 0.
    const { id, idx } = rowsOf(tables, 'CFG_StoreItem').find(({ price }) => !price[0]?.count)!;
    ask(player, 'c_buy_store_item_1', { store: id, idx, count: 1 });
  },
  /** The task before has given it to him. */
  [AchieveEventID.achieve_TakeOnElementEquip](player) {
    const [gear] = thingsOf(player, ELEMENT_GEAR);
    ask(player, 'c_take_on_equip_1', { pos: kindOf(ELEMENT_GEAR), series: gear!.series });
  },
  /** So it was with the gems. */
  [AchieveEventID.achieve_TakeOnChessBoard](player) {
    ask(player, 'c_diamond_take_on_11', { series: thingsOf(player, GEM)[0]!.series, grid: 14 });
  },
  [achieve_FuwenTakeOn](player) {
    const { id } = RUNE!;
    // The request below names the rune by id and quality, so the one he gains must have the same
    // quality.
    player.gain([{ ...item(id), quality: 1 }]);
    ask(player, 'c_fuwen_take_on_9', { fuwen: { id, quality: 1 }, relic_pos: 10, pos: 1 });
  },
};

test('a hero gets through the whole story, and to the levels that it asks for', () => {
  const player = testPlayer(new World(() => now));
  const { actor } = player;
  const done: number[] = [];
  // The limit of 100 keeps a story that is stuck from running on for ever. The list of finished
  // tasks then shows how far it came.
  for (let steps = 0; steps < 100 && propertyOf(actor, Prop.QuestId) !== quests.length; steps++) {
    const before = propertyOf(actor, Prop.QuestId);
    accept(player); // whatever his level
    // The second request must not skip the open task: `id` would be `before` + 2 then, and the
    // check below would fail.
    accept(player);
    const { id, achieve, condition } = quests[propertyOf(actor, Prop.QuestId) - 1]!;
    expect(id).toBe(before + 1);
    // Whatever hat or grail he has by now is put on in each round, as a later task blesses the
    // grail that he wears.
    for (const [pos, thing] of [
      [1, HAT],
      [10, GRAIL],
    ] as const)
      for (const { series } of thingsOf(player, thing)) ask(player, 'c_take_on_equip_1', { pos, series });
    // Nobody needs luck for it: the fox has brought him some.
    if (id === RECYCLING)
      ask(player, 'c_rec_bag_item_3', { items: thingsOf(player, HAT).map(({ series }) => ({ bag_type: 1, series })) });
    const goal = goalOf(achieve)!;
    const [about = 0] = goal.params;
    // A goal in neither list gets no deed. It has to be finished by what happens along the way, or
    // the check at the end of the round fails.
    const act = DO[goal.type] ?? (GROWTH.includes(goal.type) ? () => count(player.actor, goal.type, about) : null);
    const doIt = (): void => {
      for (let times = 0; times < goal.count; times++) act?.(player, about);
    };
    doIt();
    // As long as his level is too low, each claim has to be refused, even if the deed is done.
    // Then he gains experience and tries again.
    while (propertyOf(actor, Prop.CREATURE_LEVEL) < condition[0]!.value!) {
      claim(player, achieve);
      expect(isAwarded(actor, achieve)).toBe(false);
      player.gain([some(Prop.AwardExp, 5000)]);
    }
    if (!isFinished(actor, achieve)) doIt(); // what he is to wear may need that level
    claim(player, achieve);
    expect([id, isAwarded(actor, achieve)]).toEqual([id, true]); // or he would wait for the next task for ever
    done.push(id);
  }
  expect(done).toEqual(quests.map(({ id }) => id));
  expect(quests.filter(({ achieve }) => !isAwarded(actor, achieve))).toEqual([]);
  expect([countOf(player, HAT), rosterOf(actor).pets.size]).toEqual([0, 1]);
  // The story is over: one more claim pays nothing, and one more request for a task leaves him at
  // 59, the length of `quests`.
  const money = numbers(player, Prop.Coin);
  claim(player, 1159);
  accept(player);
  expect([...numbers(player, Prop.Coin), ...numbers(player, Prop.QuestId)]).toEqual([...money, 59]);
});

test('whom he has struck while he grew, he is still asked to hunt', () => {
  const player = testPlayer();
  // In this test `talk` is the id of an achievement and hides the function of that name.
  const [talk, hunt] = [quests[0]!.achieve, quests[1]!.achieve];
  const { count: most, params } = goalOf(hunt)!;
  const strikeAll = (): boolean => {
    for (let times = 0; times < most; times++) kill(player, params[0]!);
    return isFinished(player.actor, hunt);
  };
  accept(player);
  expect(strikeAll()).toBe(true);
  goTo(player);
  claim(player, talk);
  accept(player);
  // The list is filled from left to right, so the first value is read before he strikes again. It
  // is false because accepting the hunt starts its count anew.
  expect([isFinished(player.actor, hunt), strikeAll()]).toEqual([false, true]);
});

test('a blow is taught where somebody can be hit, not in the town', () => {
  const player = testPlayer();
  player.hero.change({ [Prop.QuestId]: 2 });
  const isTaught = (): boolean => isFinished(player.actor, lessonOf(2));
  goTo(player);
  expect(isTaught()).toBe(false);
  goTo(player, SLIMES);
  expect(isTaught()).toBe(true);
});

test('nobody is paid for what he has not done, or for a task that he does not hold', () => {
  const player = testPlayer();
  for (const id of [1114, 1112, 66]) ask(player, 'c_finished_achieve_1', { id });
  const finished = [1114, 1112, 66].map((id) => isFinished(player.actor, id));
  // 1112 is finished but belongs to a task that he doesn't hold, so its claim fails below. 66 can
  // be claimed, and its second claim adds nothing to the 100 coins.
  expect(finished).toEqual([false, true, true]);
  for (const id of [1114, 1112, 66, 66]) claim(player, id);
  expect([1114, 1112, 66].map((id) => isAwarded(player.actor, id))).toEqual([false, false, true]);
  expect(numbers(player, Prop.Coin, Prop.QuestId)).toEqual([100, 0]);
});

test('experience lifts him several levels at once, as good as new', () => {
  const player = testPlayer();
  player.hero.hurt(900, '', 0);
  const state = [Prop.CREATURE_LEVEL, Prop.ACTOR_Exp, Prop.CREATURE_HP, Prop.CREATURE_ATTACK, Prop.CREATURE_DEFENCE];
  expect(numbers(player, ...state)).toEqual([1, 0, 100, 50, 11]);
  // Level 1 takes 36 and level 2 takes 65, so he reaches level 3 with 7 left over. His health goes
  // from 100 to the full 1100.
  player.gain([some(Prop.AwardExp, 36 + 65 + 7)]);
  expect(numbers(player, ...state)).toEqual([3, 7, 1100, 60, 13]);
  player.gain([some(Prop.AwardExp, 1e9)]);
  const [level, health, most] = numbers(player, Prop.CREATURE_LEVEL, Prop.CREATURE_HP, Prop.CREATURE_MAXHP);
  expect([level, health === most, most! > 1095]).toEqual([100, true, true]);
});

test('nobody grows weaker by growing', () => {
  const { actor } = testPlayer();
  const strengths = Array.from({ length: HIGHEST_LEVEL }, (_, i) => {
    actor.properties.set(Prop.CREATURE_LEVEL, i + 1);
    return strengthOfHero(actor);
  });
  for (const key of ['attack', 'defence', 'health'] as const) {
    const values = strengths.map((strength) => strength[key]);
    // Sorting a copy must change nothing, so no level may be weaker than the one before. Equal
    // values are fine.
    expect(values).toEqual(values.toSorted((a, b) => a - b));
  }
});

test('a kill pays, counts, and leaves things that fit the land', () => {
  const player = testPlayer();
  const left = Array.from({ length: 5 }, () => kill(player, 10001)).flat();
  // Each kill gives 10 experience and 5 coins. Of the 50 experience level 1 takes 36, which leaves
  // 14 at level 2.
  expect(numbers(player, Prop.CREATURE_LEVEL, Prop.ACTOR_Exp, Prop.Coin)).toEqual([2, 14, 25]);
  expect([1102, 1106].map((id) => isFinished(player.actor, id))).toEqual([true, false]);
  const trophies = [...left, ...Array.from({ length: 20 }, () => kill(player, 10351)).flat()];
  expect(trophies.length).toBeGreaterThan(100);
  player.gain(trophies);
  // Things without a quality are left out.
  const qualities = trophies.flatMap(({ quality }) => quality ?? []);
  expect(Math.max(...qualities)).toBeLessThanOrEqual(14);
});
