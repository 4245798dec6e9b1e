/*
 * Follows heroes, mounts and god gear from the request to the stored row and the properties that
 * depend on it. Each test starts with a traveller who has come far enough in the quests, gives him
 * an exact number of things and often asks more times than they allow, so that the surplus
 * requests show the limits. What counts afterwards is read afresh through of, rowOf and the mail.
 * The steps within a test build on each other and can't be reordered.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { propertyOf } from '../hero/body';
import { high, low } from '../hero/companions';
import { isFinished } from '../hero/deeds';
import { owned } from '../hero/goods';
import { mailOf } from '../hero/mail';
import { rowOf, setRow } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';
import { jump } from './Task8';

const { ADT_HeroList, ADT_RideData, ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;

/**
 * of reads a property anew at each call, so values for a comparison have to be kept before the
 * next request.
 */
function traveller() {
  const player = testPlayer();
  jump(player, 30);
  return { player, of: (property: Prop) => propertyOf(player.actor, property) };
}

test('another hero is invited once for badges, and only then played', () => {
  const { player, of } = traveller();
  const { actor } = player;
  // Without badges neither request does anything: he stays hero 1, and no row for hero 2 is made.
  ask(player, 'c_switch_hero_1', { hero_id: 2 });
  ask(player, 'c_activity_hero_2', { hero_id: 2 });
  expect([of(Prop.HeroId), rowOf(actor, ADT_HeroList, 2)]).toEqual([1, undefined]);
  player.gain([item(THING.heroBadge, 30 + 30)]);
  const before = of(Prop.CREATURE_ATTACK);
  // Asked twice with badges for two, but only 30 of the 60 are spent and the attack grows by 15
  // once.
  ask(player, 'c_activity_hero_2', { hero_id: 2 }, 2);
  expect([of(Prop.CREATURE_ATTACK) - before, owned(actor, item(THING.heroBadge, 1))]).toEqual([15, 30]);
  ask(player, 'c_switch_hero_1', { hero_id: 2 });
  expect(of(Prop.HeroId)).toBe(2);
  expect(isFinished(actor, 1115)).toBe(true);
});

test('badges that heroes were once raised with come back in one letter', () => {
  const { player } = traveller();
  const { actor } = player;
  // Rows as they were left by raising heroes with badges. Together they are worth 45.
  setRow(actor, ADT_HeroList, 1, 0, { val: 2 });
  setRow(actor, ADT_HeroList, 2, 0, { lv: 1, val: 3 });
  // The second entry must add nothing. The badges of all letters are gathered below, so a second
  // letter would show.
  player.reach('enter');
  player.reach('enter');
  const sent = mailOf(actor).mails.flatMap(({ items }) => items.filter(({ id }) => id === THING.heroBadge));
  expect(sent).toEqual([item(THING.heroBadge, 15 + 30)]);
});

test('a mount is called, carries its owner, and grows up to the end of a stage and beyond', () => {
  const { player, of } = traveller();
  const own = () => rowOf(player.actor, ADT_RideData, 1);
  const act = (type: number, id = 1, times = 1) => ask(player, 'c_ride_action_14', { id, type }, times);
  // Both come before he has a mount, and must leave nothing behind that the first check would
  // find.
  act(5);
  act(2);
  player.gain([item(THING.whistle, 6), item(THING.carrot, 9000), item(THING.saddle, 5)]);
  act(1, 1, 3);
  act(4);
  expect([own(), of(Prop.RideID)]).toMatchObject([{ lv: 2, val: 0 }, 1]);
  const before = of(Prop.CREATURE_ATTACK);
  // Too early: the stage isn't filled yet, so the high part of val stays 0.
  act(3);
  // val holds two numbers, the stage in the high part and the steps in the low one. Of fifty
  // requests only those up to step 20 count.
  act(2, 1, 50);
  expect([high(own()!.val), low(own()!.val)]).toEqual([0, 20]);
  expect(of(Prop.CREATURE_ATTACK)).toBeGreaterThan(before);
  // The first request opens stage 1 and sets the steps back to 0; the second finds the stage
  // unfilled and changes nothing.
  act(3, 1, 2);
  expect([high(own()!.val), low(own()!.val)]).toEqual([1, 0]);
  expect(of(Prop.growUpFundVal1)).toBe(20);
  act(5);
  act(4);
  expect([of(Prop.WearRideID), of(Prop.RideID), of(Prop.CREATURE_STATE)]).toEqual([1, 1, 2]);
  // One blow is enough to end the ride: mount and state both fall back to 0.
  player.hero.hurt(1, '', 0);
  expect([of(Prop.RideID), of(Prop.CREATURE_STATE)]).toEqual([0, 0]);
});

test('trainings and god gear cost what the tables say, end at their limits, and the suit counts its weakest part', () => {
  const { player, of } = traveller();
  player.gain([item(THING.horseshoe, 2), item(THING.soulEssence, 20 * 4)]);
  ask(player, 'c_ride_bless_15', { id: 1 }, 3);
  // Which of the five properties a lesson raises isn't fixed, so only their sum is checked: two
  // horseshoes, two lessons, though three were asked for.
  const lessons = [0, 1, 2, 3, 4].reduce((sum, i) => sum + of(Prop.RideBlessRandProp1 + i), 0);
  expect([of(Prop.RideBlessLevel1), lessons]).toEqual([2, 2]);
  // Essence for four steps of 20 each. The fifth request, for part 4, finds none left, hence 1, 1,
  // 2, 0.
  for (const id of [1, 2, 3, 3, 4]) ask(player, 'c_soul_god_equip_star_up_1', { id });
  expect([1, 2, 3, 4].map((id) => high(rowOf(player.actor, ADT_SoulGodEquip, id)?.val ?? 0))).toEqual([1, 1, 2, 0]);
  const bonus = player.hero.rate(Attr.aHitBoss);
  player.gain([item(THING.soulEssence, 20 * 2)]);
  // The lowest of the first three parts rises from 1 to 2, and the rate doubles with it, though
  // part 3 was at 2 before.
  for (const id of [1, 2]) ask(player, 'c_soul_god_equip_star_up_1', { id });
  expect(bonus).toBeGreaterThan(0);
  expect(player.hero.rate(Attr.aHitBoss)).toBeCloseTo(2 * bonus);
});
