/*
 * Keepers are test players who own pets, and the tests follow those pets through feeding, merging,
 * summoning, fighting and travelling. Most steps are sent as messages through `ask`, often more
 * than once, to show that a repeated request neither pays nor costs twice. A trip ties two actors
 * together: the owner keeps it among his trips and the robber among his raids, so the tests look
 * at both sides after each step. A duel with the robber then decides who gets the spoils. Time
 * comes from a faked `Date` or from a `now` that the test moves by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item, some } from '../../tables/words';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { isFinished } from '../hero/deeds';
import { expeditionsOf } from '../hero/expeditions';
import { gain } from '../hero/goods';
import { attackOfPet, petOf, rosterOf } from '../hero/pets';
import { ask, testPlayer } from '../testPlayer';
import { Duel } from '../world/Duel';
import { Monster } from '../world/Monster';
import { Pet } from '../world/Pet';
import { homeOf, World } from '../world/World';
import { comeHome, rob, start, takeSpoils } from './Expeditions103';

/**
 * Gaining this item gives a pet. Pets are numbered from 1 in the order they come, and messages
 * name them by that number.
 */
const FOX = 2101;
/**
 * In milliseconds, to be added to `Date.now()`.
 */
const HOUR = 3_600_000;
/** Since this task there is a place for the first one. */
const WITH_PET = 18;
afterEach(() => vi.useRealTimers());

/**
 * Makes a player at level 45 and keeps each message he hears, in order. `of` and `pet` read the
 * actor anew at each call, so they show the present state; `told` counts the messages of one name.
 */
function keeper(world?: World) {
  const heard: [string, Record<string, unknown>][] = [];
  const player = testPlayer(world, (name, fields) => heard.push([name, fields]));
  player.actor.properties.set(Prop.CREATURE_LEVEL, 45);
  const of = (property: Prop): number => propertyOf(player.actor, property);
  const pet = (number: number) => petOf(player.actor, number);
  return { player, of, pet, heard, told: (name: string) => heard.filter(([one]) => one === name).length };
}

test('a pet grows by food and by its like, and nothing that is held is eaten or released', () => {
  const { player, pet, of } = keeper();
  player.actor.properties.set(Prop.QuestId, WITH_PET);
  player.gain([item(FOX, 4)]);
  const before = of(Prop.CREATURE_ATTACK);
  ask(player, 'c_pet_level_up_1', { serise_id: 1 });
  expect(pet(1)!.level).toBe(0); // no food
  player.gain([item(THING.petFood, 100)]);
  const weak = attackOfPet(player.actor, pet(1)!);
  // The third argument of `ask` is how often the message is sent: three meals take the pet from
  // level 0 to 3. The hero's own attack stays as it was, since this pet isn't in the fight.
  ask(player, 'c_pet_level_up_1', { serise_id: 1 }, 3);
  expect([pet(1)!.level, attackOfPet(player.actor, pet(1)!) > weak, of(Prop.CREATURE_ATTACK)]).toEqual([
    3,
    true,
    before,
  ]);

  // Pet 2 now holds a place in the fight. It can't be eaten or released, and pet 1 can't eat
  // itself, so all four are still there and the star is still 1.
  ask(player, 'c_pet_battle_7', { serise_id: 2, index: 1 });
  ask(player, 'c_pet_star_up_2', { serise_id: 1, cost_pets: [2] });
  ask(player, 'c_pet_star_up_2', { serise_id: 1, cost_pets: [1] });
  ask(player, 'c_pet_decompose_4', { serise_id: 2 });
  expect([rosterOf(player.actor).pets.size, pet(1)!.star]).toEqual([4, 1]);
  player.gain([some(Prop.PrimaryTreaMap, 1)]);
  ask(player, 'c_start_pet_adventrue_3', { grid: 0, type: 1, list: [{ pid: 4 }] });
  // Pet 3 is named twice but counts once. Two pets are eaten, so the star goes from 1 to 3 and the
  // roster from four to two. Being on a trip doesn't protect pet 4, and its trip stays on record.
  ask(player, 'c_pet_star_up_2', { serise_id: 1, cost_pets: [3, 3, 4] }); // one comes from its trip for that
  expect(expeditionsOf(player.actor).trips.size).toBe(1);
  // The talents' levels add up to the star, 3 here, however they are spread: one talent may have
  // them all, or there may be several.
  const levels = pet(1)!.talents.reduce((sum, { level }) => sum + level, 0);
  expect([rosterOf(player.actor).pets.size, pet(1)!.star, levels]).toEqual([2, 3, 3]);

  player.gain([item(THING.petBook, 5), item(THING.petLock, 1)]);
  // Bit 1 of `lock_flag` locks the first talent. Refining merely proposes new talents in
  // `last_refine`; the pet keeps its old ones until the proposal is confirmed.
  ask(player, 'c_pet_refine_5', { serise_id: 1, lock_flag: 1 }, 2);
  const { talents, last_refine } = pet(1)!;
  if (talents.length > 1) expect(last_refine[0]).toEqual(talents[0]); // the locked one stays
  // `is_ok: 0` turns the proposal down: the talents are unchanged and the proposal is cleared.
  ask(player, 'c_pet_refine_confirm_6', { serise_id: 1, is_ok: 0 });
  expect([pet(1)!.talents, pet(1)!.last_refine]).toEqual([talents, []]);

  // Index 0 takes the pet out of the fight, and from then on it can be released.
  ask(player, 'c_pet_battle_7', { serise_id: 2, index: 0 });
  ask(player, 'c_pet_decompose_4', { serise_id: 2 });
  ask(player, 'c_pet_decompose_4', { serise_id: 1 }); // the last one stays
  expect([...rosterOf(player.actor).pets.keys()]).toEqual([1]);
});

test('each offered pet is paid once, and the wished one comes with the thirtieth redraw', () => {
  const { player, of } = keeper();
  ask(player, 'c_pet_summon_8', { index: 1 });
  expect(rosterOf(player.actor).pets.size).toBe(0);
  player.gain([some(Prop.AdventureCoin, 9999), some(Prop.BindDomain, 600)]);
  // The same offer is asked for twice. The flag notes that it is taken, so the second request
  // brings no second pet.
  ask(player, 'c_pet_summon_8', { index: 1 }, 2);
  expect([rosterOf(player.actor).pets.size, of(Prop.SummonPetFlag)]).toEqual([1, 1]);
  ask(player, 'c_pet_wish_10', { id: 1 }); // too plain to be wished for
  ask(player, 'c_pet_wish_10', { id: 6 });
  // 600 pays for thirty redraws at 20 each, so the thirty-first is refused for want of money. The
  // thirtieth brings the wished pet and sets the count back to 0.
  ask(player, 'c_pet_summon_update_9', { type: 2 }, 31); // paid for thirty
  const offers = [Prop.SummonPetID_1, Prop.SummonPetID_2, Prop.SummonPetID_3].map(of);
  expect([of(Prop.WishPetID), of(Prop.TotalSummonPetTimes), of(Prop.BindDomain)]).toEqual([6, 0, 0]);
  // The wished pet takes one of the three places and must not stand there twice.
  expect([offers.includes(6), new Set(offers).size]).toEqual([true, 3]);
});

test('a pet in the fight walks beside its hero and strikes for him', () => {
  let now = 1e6;
  const world = new World(() => now);
  const { player } = keeper(world);
  player.actor.properties.set(Prop.QuestId, WITH_PET);
  world.travel(player, world.scene(2)!, { x: 3000, y: 3000 });
  const scene = player.hero.scene!;
  const pets = () => [...scene.bodies.values()].filter((body): body is Pet => body instanceof Pet);
  player.gain([item(FOX, 2)]);
  // Owning a pet doesn't bring it into the scene; a place in the fight does.
  expect(pets()).toEqual([]);
  ask(player, 'c_pet_battle_7', { serise_id: 1, index: 1 });
  ask(player, 'c_pet_battle_7', { serise_id: 2, index: 2 });
  expect([pets().length, isFinished(player.actor, 1118)]).toEqual([2, true]);

  const monster = [...scene.bodies.values()].find((body): body is Monster => body instanceof Monster)!;
  // The monster is kept from acting, so nothing it does can disturb the count of its health.
  monster.think = () => {};
  // Hero, pets and monster are put close together, so that the pets needn't walk before they can
  // strike.
  player.hero.put(monster.place(now));
  for (const pet of pets()) pet.line = player.hero.line;
  // The hero strikes once, and the health is noted after that. What the monster loses from here on
  // is the pets' work.
  monster.hurt(1, player.hero, now);
  const health = monster.health;
  player.hero.struckAt = now;
  // Three seconds in steps of 100 ms. The pets think first, then the scene catches up to the same
  // moment. `catchUp` isn't open to callers, hence the cast.
  for (let i = 0; i < 30; i++) {
    now += 100;
    for (const pet of pets()) pet.think(now);
    (scene as unknown as { catchUp(now: number): void }).catchUp(now);
  }
  expect(monster.health).toBeLessThan(health);
  ask(player, 'c_pet_battle_7', { serise_id: 1, index: 0 });
  expect(pets().length).toBe(1);
});

test('a trip is robbed once, by one of two who reach for it, and what its owner loses the robber gains', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [owner, thief, late] = [keeper(), keeper(), keeper()];
  owner.player.gain([item(FOX, 2), some(Prop.PrimaryTreaMap, 2)]);
  const trip = { grid: 0, type: 1, list: [{ pid: 1, id: 1 }] };
  // The second request finds the place taken. The next one has a free place but a pet that is
  // away. So one trip begins and one of the two maps is spent.
  ask(owner.player, 'c_start_pet_adventrue_3', trip, 2);
  ask(owner.player, 'c_start_pet_adventrue_3', { ...trip, grid: 1 }); // the pet is away
  ask(owner.player, 'c_pet_decompose_4', { serise_id: 1 });
  expect([expeditionsOf(owner.player.actor).trips.size, owner.of(Prop.PrimaryTreaMap), owner.pet(1)?.id]).toEqual([
    1, 1, 1,
  ]);

  const aid = owner.player.actor.id;
  // Both reach for the same trip, each twice. The first to come gets it, and his own repetition
  // adds no second raid.
  for (const { player } of [thief, late]) ask(player, 'c_start_pet_rob_4', { grid: 0, aid, type: 1 }, 2);
  expect([thief, late].map(({ player }) => expeditionsOf(player.actor).raids.size)).toEqual([1, 0]);
  vi.setSystemTime(Date.now() + 3 * HOUR);
  ask(owner.player, 'c_pet_adven_award_9', { grid: 0 }, 2);
  ask(thief.player, 'c_pet_adven_rob_award_10', { grid: 0, aid: 0 }, 2);
  // A trip that nobody robs brings 100, as the duel test below shows. Here the robber takes 30 of
  // them, the owner keeps 70, and collecting twice changes nothing.
  expect([owner, thief, late].map(({ of }) => of(Prop.AdventureCoin))).toEqual([70, 30, 0]);
  expect([owner.told('s_delete_my_adventrue_9'), thief.told('s_delete_my_rob_6')]).toEqual([1, 1]);
});

test('heroes whom nobody plays travel and rob like all others, and hear nothing', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const heroes = [keeper(), keeper()] as const;
  // Without a client there is no page to send to. The list is emptied first, because setting up
  // the player may already have sent something.
  for (const { player, heard } of heroes) {
    player.actor.account.client = null;
    heard.length = 0;
  }
  const [owner, thief] = heroes.map(({ player }) => player.actor) as [Actor, Actor];
  gain(owner, [item(FOX), some(Prop.PrimaryTreaMap, 1)]);
  start(owner, 0, 1, [1]);
  // In turn: his own trip, a place without a trip, a trip that can be robbed, and the same one
  // again. One of the four succeeds.
  expect([rob(owner, owner, 0), rob(thief, owner, 1), rob(thief, owner, 0), rob(thief, owner, 0)]).toEqual([
    ...[false, false, true, false],
  ]);
  vi.setSystemTime(Date.now() + 3 * HOUR);
  comeHome(owner, 0);
  takeSpoils(thief);
  // The same shares as for played heroes, and not one message.
  expect(heroes.map(({ of, heard }) => [of(Prop.AdventureCoin), heard.length])).toEqual([
    [70, 0],
    [30, 0],
  ]);
});

test('only who beats the robber in a duel drives him away, and both come back to where they were', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [owner, thief] = [keeper(), keeper()];
  const { hero, actor } = owner.player;
  const home = hero.scene;
  owner.player.gain([item(FOX, 1), some(Prop.PrimaryTreaMap, 1)]);
  ask(owner.player, 'c_start_pet_adventrue_3', { grid: 0, type: 1, list: [{ pid: 1, id: 1 }] });
  ask(thief.player, 'c_start_pet_rob_4', { grid: 0, aid: actor.id, type: 1 });
  // Asks twice, because a second request must not open another duel. The hero's scene is then the
  // duel itself.
  const meet = (): Duel => {
    ask(owner.player, 'c_pet_adventrue_kick_7', { grid: 0 }, 2);
    return hero.scene as Duel;
  };
  // The latest result the owner was told: 1 for a win, 2 for a defeat.
  const result = () => owner.heard.findLast(([name]) => name === 's_pet_adven_kick_result_12')?.[1].win;
  const isRobbed = () => expeditionsOf(thief.player.actor).raids.size === 1;

  // A small wound beforehand shows that a hero enters the duel with full health.
  hero.hurt(1, '', 0);
  meet();
  expect(owner.of(Prop.CREATURE_HP)).toBe(owner.of(Prop.CREATURE_MAXHP));
  ask(owner.player, 'c_pet_adven_give_up_11', {});
  expect([result(), isRobbed()]).toEqual([2, true]);
  ask(owner.player, 'c_pet_adven_leave_12', {});
  meet();
  // Dying in a duel counts as a defeat and nothing more: no dialog for coming back to life opens,
  // and after leaving he is alive in the scene he came from.
  hero.hurt(1e9, '', Date.now());
  expect([result(), isRobbed(), owner.told('s_open_relive_dialog_7')]).toEqual([2, true, 0]);
  ask(owner.player, 'c_pet_adven_leave_12', {});
  expect([hero.scene, hero.isDead]).toEqual([home, false]);

  const { rival } = meet();
  expect(owner.of(Prop.petAdventrueNoticeFlag)).toBe(1);
  // The second blow hits a rival who is already beaten and must not bring another result. Three
  // results are told for three duels: given up, died, won.
  rival.suffer(1e9);
  rival.suffer(1e9);
  expect([result(), isRobbed(), owner.told('s_pet_adven_kick_result_12')]).toEqual([1, false, 3]);
  expect(owner.of(Prop.petAdventrueNoticeFlag)).toBe(0);
  // He is still in the duel here. What is kept as his home must be the scene before it, since a
  // duel is no place to come back to.
  owner.player.server.world.leave(owner.player); // his connection is cut before he is back
  expect(homeOf(actor).scene).toBe(home!.id);
  vi.setSystemTime(Date.now() + 3 * HOUR);
  // The raid is undone, so the robber gets nothing and the owner the full 100.
  ask(thief.player, 'c_pet_adven_rob_award_10', { grid: 0, aid: 0 });
  ask(owner.player, 'c_pet_adven_award_9', { grid: 0 });
  expect([owner.of(Prop.AdventureCoin), thief.of(Prop.AdventureCoin)]).toEqual([100, 0]);
});

test('an owner and a guild mate who beat the same robber at once drive him away once; a stranger never meets him', () => {
  const [owner, mate, stranger, thief] = [keeper(), keeper(), keeper(), keeper()];
  for (const { player } of [owner, mate]) player.actor.properties.set(Prop.GuildId, 9);
  owner.player.gain([item(FOX, 1), some(Prop.PrimaryTreaMap, 1)]);
  ask(owner.player, 'c_start_pet_adventrue_3', { grid: 0, type: 1, list: [{ pid: 1, id: 1 }] });
  const aid = owner.player.actor.id;
  ask(thief.player, 'c_start_pet_rob_4', { grid: 0, aid, type: 1 });
  // The mate may help because he shares guild 9 with the owner. A stranger is refused, and so is
  // the thief, who would meet himself.
  for (const { player } of [mate, stranger, thief]) ask(player, 'c_pet_adven_kick_help_8', { grid: 0, aid });
  ask(owner.player, 'c_pet_adventrue_kick_7', { grid: 0 });
  const duels = [owner, mate, stranger, thief].map(({ player }) => player.hero.scene);
  expect(duels.map((scene) => scene instanceof Duel)).toEqual([true, true, false, false]);
  // The owner's win drives the robber away. The mate's duel is still open and ends as a win too,
  // but the thief is told of his loss once.
  for (const duel of duels) if (duel instanceof Duel) duel.rival.suffer(1e9);
  const results = [owner, mate].map(({ heard }) => heard.at(-1));
  expect(results).toMatchObject([owner, mate].map(() => ['s_pet_adven_kick_result_12', { win: 1 }]));
  expect([thief.told('s_delete_my_rob_6'), expeditionsOf(thief.player.actor).raids.size]).toEqual([1, 0]);
});

test('a robber who is met fights back, can be hurt, and wins if time runs out', () => {
  let now = 1e6;
  const [owner, thief] = [keeper(new World(() => now)), keeper()];
  const { hero } = owner.player;
  const results: boolean[] = [];
  // Built by hand here, to give the duel its own clock and to collect what it reports at its end.
  const duel = new Duel(
    () => now,
    hero,
    thief.player.actor,
    60,
    (isWon) => results.push(isWon),
  );
  owner.player.server.world.travel(owner.player, duel, duel.arriveAt());
  const health = owner.of(Prop.CREATURE_HP);
  // Ten ticks of 100 ms make a second, and the flag is true on the last of each ten, so once a
  // second.
  const live = (seconds: number): void => {
    for (let i = 0; i < 10 * seconds; i++) duel.tick((now += 100), i % 10 === 9);
  };
  // Seven seconds go by without harm; by the nineteenth the rival must have struck.
  live(7);
  expect(owner.of(Prop.CREATURE_HP)).toBe(health); // his page may still be busy
  live(12);
  expect(owner.of(Prop.CREATURE_HP)).toBeLessThan(health);

  const { rival } = duel;
  // On the same line the rival is within the hero's reach. The skill has to be started before its
  // damage is claimed.
  rival.line = hero.line;
  ask(owner.player, 'c_start_use_skill_2', { skill_id: 101 });
  ask(owner.player, 'c_damage_entity_3', { handle: rival.handle, skill_id: 101, range_idx: 1011, grid: 0 });
  expect(rival.health).toBeLessThan(rival.strength.health);
  // 7 + 12 + 60 = 79 seconds exceed the 60 the duel was given. The robber wins, and the ticks
  // after the end must not report it again.
  live(60);
  expect(results).toEqual([false]);
});
