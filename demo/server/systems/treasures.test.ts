/*
 * Checks how talents and collectibles grow: what each step costs, where it stops and that it
 * raises the attack. Both tests send the same request again and again and read the level after
 * each, so a refused request shows as a value that stays the same.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item, some } from '../../tables/words';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { rowOf } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
const attack = ({ actor }: Player): number => propertyOf(actor, Prop.CREATURE_ATTACK);

test('talents are learned one by one, paid, and make him stronger', () => {
  const player = testPlayer();
  const learn = (): number => {
    ask(player, 'c_talent_big_node_up_8');
    return propertyOf(player.actor, Prop.TalentLv);
  };
  const before = attack(player);
  expect([learn(), learn()]).toEqual([1, 1]); // the second one costs money
  expect(attack(player)).toBeGreaterThan(before);
  player.gain([some(Prop.AbyssMoney, 10_000)]);
  // Fifteen more lead from 1 to 16. The next request changes nothing until AbyssLevel is 2.
  for (let i = 0; i < 15; i++) learn();
  expect(learn()).toBe(16); // the next row waits for the realm
  player.hero.change({ [Prop.AbyssLevel]: 2 });
  expect(learn()).toBe(17);
});

test('a collectible is made of its pieces, then grows as far as its stars allow', () => {
  const player = testPlayer();
  const raise = (type: number): unknown => {
    ask(player, 'c_collection_up_9', { type, id: 1 });
    return rowOf(player.actor, ADT_CollectionData, 1);
  };
  const before = attack(player);
  // Without pieces it can't be made, and what isn't made can't grow, so there is no row yet.
  expect([raise(1), raise(2)]).toEqual([undefined, undefined]);
  player.gain([some(Prop.CollectionPiece1, 20), some(Prop.AbyssMoney, 100_000), item(THING.relicDust, 999)]);
  expect([raise(1), raise(1)]).toEqual([1, 2].map(() => expect.objectContaining({ val: 0, lv: 0 })));
  // Making it took 10 of the 20 pieces. The second request took none and left the row as it was.
  expect(propertyOf(player.actor, Prop.CollectionPiece1)).toBe(10);
  // More requests than there are levels to gain: `lv` stops at 10 while `val` is 0.
  for (let i = 0; i < 12; i++) raise(2);
  expect(raise(9)).toMatchObject({ val: 0, lv: 10 });
  expect(attack(player)).toBeGreaterThan(before + 10);
});
