/*
 * Plays the use of things from the bag through the same requests that a page sends. The tests give
 * a player some items, find the stack by its id, ask to use it, and compare what is left with what
 * it did to him. They read the count from the stack object they found before, so it has to be
 * changed in place.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { bagOf } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { ask, testPlayer } from '../testPlayer';

test('nobody drinks more than does him good', () => {
  const player = testPlayer();
  player.gain([item(THING.redPotion, 9)]);
  const bag_type = gameProto.enum_def.BagType.enBag_Other;
  const potions = bagOf(player.actor, bag_type).find(({ id }) => id === THING.redPotion)!;
  const full = propertyOf(player.actor, Prop.CREATURE_MAXHP);
  // At 0.4 of his health 0.6 is missing; a potion gives 0.25, so 0.6 / 0.25 = 2.4 makes three
  // potions and leaves 6 of 9. At full health none is taken.
  const left = [0.4, 1].map((share) => {
    player.hero.change({ [Prop.CREATURE_HP]: share * full });
    ask(player, 'c_use_bag_item_2', { bag_type, items: [{ series: potions.series, use_cnt: 9 }] });
    return [potions.count, propertyOf(player.actor, Prop.CREATURE_HP)];
  });
  expect(left).toEqual([
    [6, full],
    [6, full],
  ]);
});

test('a scroll takes him to town, a potion makes him faster, and each goes one at a time', () => {
  const player = testPlayer();
  const { actor, hero, server } = player;
  const bag_type = gameProto.enum_def.BagType.enBag_Other;
  player.gain([item(THING.townScroll, 5), item(THING.greenPotion, 5)]);
  // Asks for the whole stack each time; 4 left of 5 shows that just one was used.
  const use = (id: number): number | undefined => {
    const stack = bagOf(actor, bag_type).find((one) => one.id === id)!;
    ask(player, 'c_use_bag_item_2', { bag_type, items: [{ series: stack.series, use_cnt: stack.count }] });
    return stack.count;
  };
  const forest = server.world.scene(2)!;
  server.world.travel(player, forest, forest.arriveAt());
  const { speed } = hero;
  // The entries are worked out from left to right, so the scene is read after the scroll has taken
  // him to the village.
  expect([use(THING.greenPotion), use(THING.townScroll), hero.scene!.id]).toEqual([4, 4, 1]);
  expect(hero.speed).toBeGreaterThan(speed);
  expect(use(THING.townScroll)).toBe(4); // he is there
});

test('a red packet counts as money paid', () => {
  const player = testPlayer();
  player.gain([item(THING.redPacket, 3)]);
  const bag_type = gameProto.enum_def.BagType.enBag_Other;
  const [packets] = bagOf(player.actor, bag_type).filter(({ id }) => id === THING.redPacket);
  ask(player, 'c_use_bag_gift_7', { bag_type, serise: packets!.series, use_cnt: 1 });
  ask(player, 'c_use_bag_item_2', { bag_type, items: [{ series: packets!.series, use_cnt: 2 }] });
  // One packet goes through the gift request and two through the item request. Both ways must
  // count: three packets of 6 make 18.
  const paid = [Prop.AllRechargeCount, Prop.DailyTotalRecharge].map((sum) => propertyOf(player.actor, sum));
  expect(paid).toEqual([18, 18]);
});
