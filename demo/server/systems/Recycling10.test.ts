import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { Store, StoreType } from '../../../src/manager/settings/Store';
import { armourId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { item, Prop } from '../../tables/words';
import type { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';
import { bagOf } from './Bag10';
import { propertyOf } from './Property2';

const { enBag_Weapon, enBag_Defence, enBag_Other } = gameProto.enum_def.BagType;
const coinsOf = ({ actor }: Player): number => propertyOf(actor, Prop.Coin);

test('a pile pays for all that lies on it, and only once', () => {
  const player = testPlayer();
  player.gain([item(THING.strengthenStone, 5), item(THING.copper, 7)]);
  const before = coinsOf(player);
  const items = bagOf(player.actor, enBag_Other).map(({ series }) => ({ bag_type: enBag_Other, series }));
  ask(player, 'c_rec_bag_item_3', { items: [...items, ...items] }, 2);
  expect(coinsOf(player)).toBe(before + 7 * 5);
  expect(bagOf(player.actor, enBag_Other).map(({ id }) => id)).toEqual([THING.strengthenStone]); // is worth nothing
});

test('gear up to the colour that he has chosen falls apart before it comes into the bag', () => {
  const player = testPlayer();
  Store.setItemServer(Store.Bag_AUTO_REC_2, 2, StoreType.int4, false);
  ask(player, 'c_game_setting_1', { setting: Store.serverSetting });
  const before = coinsOf(player);
  const hat = item(armourId(1, 0));
  player.gain([1, 2, 5].map((quality) => ({ ...hat, quality })));
  player.gain([item(weaponId(1, 1))]);
  expect(bagOf(player.actor, enBag_Defence).map(({ quality }) => quality)).toEqual([5]);
  expect(bagOf(player.actor, enBag_Weapon)).toHaveLength(1);
  expect(coinsOf(player)).toBeGreaterThan(before);
  Store.clear();
});
