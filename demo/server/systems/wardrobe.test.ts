/*
 * Checks the wardrobe and the emblem by sending requests as a player's page would, then reading
 * the hero's properties and rows. Each test has its own new player, but its steps build on each
 * other: money, looks, weapons and the current hero carry over from one expectation to the next.
 * Changing the order of the requests therefore changes what the later numbers mean.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { weaponId } from '../../tables/items/weapons';
import { item, some } from '../../tables/words';
import { bagOf } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { count, finish, goalOf, isAwarded } from '../hero/deeds';
import { rowOf, setRow } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';

const { ADT_DressUpData, ADT_HeroList } = gameProto.enum_def.ActorDataType;
const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;
const [BUY, WEAR, TAKE_OFF] = [1, 2, 3];
const [KNIGHT, GOLDEN_KNIGHT, WITCH, ROSE, TITLE] = [1, 13, 2, 31, 41];

test('a look is paid, then worn by whom it fits; weapons keep theirs', () => {
  const player = testPlayer();
  const { actor } = player;
  const dress = (id: number, type: number) => ask(player, 'c_dress_up_msg_13', { id, type });
  const number = (property: Prop): number => propertyOf(actor, property);
  // The star is the `lv` of the look's row, and 0 stands for a look that he doesn't own.
  const starOf = (id: number): number => rowOf(actor, ADT_DressUpData, id)?.lv ?? 0;

  const attack = number(Prop.CREATURE_ATTACK);
  dress(TITLE, BUY);
  dress(TITLE, WEAR);
  // He can't pay yet, so the title is neither bought nor worn. The knight's own look has its star
  // from the start.
  expect([starOf(KNIGHT), starOf(TITLE), number(Prop.TitleId)]).toEqual([1, 0, 0]);

  player.gain([some(Prop.BindDomain, 100_000)]);
  for (const id of [GOLDEN_KNIGHT, ROSE, TITLE, WITCH]) dress(id, BUY);
  expect(starOf(WITCH)).toBe(2); // her clothes were there before her
  for (const id of [GOLDEN_KNIGHT, TITLE, WITCH]) dress(id, WEAR);
  expect([number(Prop.DressUpHero), number(Prop.TitleId)]).toEqual([GOLDEN_KNIGHT, TITLE]);
  expect(number(Prop.CREATURE_ATTACK)).toBeGreaterThan(attack);
  // The title has one star from the first purchase. Nine more would make ten, but it stops at
  // five.
  for (let i = 0; i < 9; i++) dress(TITLE, BUY);
  expect(starOf(TITLE)).toBe(5);
  dress(GOLDEN_KNIGHT, TAKE_OFF);
  // The rose isn't worn, so taking it off must leave the title alone.
  dress(ROSE, TAKE_OFF);
  expect([number(Prop.DressUpHero), number(Prop.TitleId)]).toEqual([0, TITLE]);

  // Of a sword that still lies in the bag.
  dress(ROSE, WEAR);
  // Wearing the look is accepted, but it shows only once a sword that it fits is in his hand.
  expect(number(Prop.DressUpWeapon)).toBe(0);
  player.hero.change({ [Prop.CREATURE_LEVEL]: 60 });
  player.gain([item(weaponId(1, 4)), item(weaponId(1, 5))]);
  const hold = (id: number): number => {
    const { series } = bagOf(player.actor, gameProto.enum_def.BagType.enBag_Weapon).find((one) => one.id === id)!;
    ask(player, 'c_take_on_equip_1', { pos: 0, series });
    return number(Prop.DressUpWeapon);
  };
  // The same look shows on the first sword and gives way on the second, without being taken off in
  // between.
  expect([hold(weaponId(1, 4)), hold(weaponId(1, 5))]).toEqual([ROSE, 0]);

  // Whoever takes the knight's place wears his own clothes. The knight keeps his for the day when he is back.
  dress(GOLDEN_KNIGHT, WEAR);
  // Gives him the witch directly, so that the switch below has a hero to switch to.
  setRow(player.actor, ADT_HeroList, WITCH, 0, { lv: 1 });
  ask(player, 'c_switch_hero_1', { hero_id: WITCH });
  // A knight's look asked for while the witch is out must not show on her.
  dress(GOLDEN_KNIGHT, WEAR);
  expect(number(Prop.DressUpHero)).toBe(0);
  ask(player, 'c_switch_hero_1', { hero_id: KNIGHT });
  expect(number(Prop.DressUpHero)).toBe(GOLDEN_KNIGHT);
});

test('an emblem rises when its tasks are done, and pays what was left to take', () => {
  const player = testPlayer();
  const rise = (): number => {
    ask(player, 'c_get_emblem_award_12');
    return propertyOf(player.actor, Prop.EmblemLevel);
  };
  const [level, hunt, forge] = [2011, 2012, 2013];
  count(player.actor, achieve_KillMonsterOnId, 101, 100);
  // In each pass `rise` is asked before the next task is finished. In the second pass the level
  // task is done but the forge task isn't, so the emblem still stays at 1.
  for (const id of [level, forge]) expect([rise(), finish(player.actor, goalOf(id)!)]).toEqual([1, undefined]);
  const before = propertyOf(player.actor, Prop.BindDomain);
  // All three tasks are done now: the first request lifts it to 2, and the second changes nothing
  // more. The hunt was never collected by hand, yet it counts as awarded afterwards.
  expect([rise(), rise(), isAwarded(player.actor, hunt)]).toEqual([2, 2, true]);
  expect(propertyOf(player.actor, Prop.BindDomain)).toBe(before + 80);
});
