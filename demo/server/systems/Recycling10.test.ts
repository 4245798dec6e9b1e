/*
 * Checks recycling from the outside: a test player gains things, sends the client's message
 * through ask, and bags, coins and worn pieces are compared afterwards. The first two tests
 * recycle by request, the third lets a setting do it as the gear comes in.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { Store, StoreType } from '../../../src/manager/settings/Store';
import { armourId, relicId } from '../../tables/items/armour';
import { IRON_PILE, THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { item, Prop } from '../../tables/words';
import { bagOf } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { owned } from '../hero/goods';
import type { Player } from '../hero/Player';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';

const { enBag_Weapon, enBag_Defence, enBag_Relic, enBag_SoulCard, enBag_Other } = gameProto.enum_def.BagType;
const SOUL_CARD = 1402;
const coinsOf = ({ actor }: Player): number => propertyOf(actor, Prop.Coin);

test('a pile pays for all that lies on it, and only once', () => {
  const player = testPlayer();
  player.gain([item(THING.strengthenStone, 5), item(THING.copper, 7)]);
  const before = coinsOf(player);
  // The message names each pile twice. Only the 7 copper at 5 coins each may be paid, so 35 and
  // not 70.
  const items = bagOf(player.actor, enBag_Other).map(({ series }) => ({ bag_type: enBag_Other, series }));
  ask(player, 'c_rec_bag_item_3', { items: [...items, ...items] }, 2);
  expect(coinsOf(player)).toBe(before + 7 * 5);
  expect(bagOf(player.actor, enBag_Other).map(({ id }) => id)).toEqual([THING.strengthenStone]); // is worth nothing
});

test('what was put into a piece comes back', () => {
  const player = testPlayer();
  const { actor } = player;
  player.gain([{ ...item(weaponId(1, 1)), strong: 2 }, item(relicId(10, 0)), { ...item(SOUL_CARD), strong: 1 }]);
  const [weapon] = bagOf(actor, enBag_Weapon);
  const [relic] = bagOf(actor, enBag_Relic);
  // Written straight onto the pieces in the bag. The two amounts differ, so that the last check
  // can tell whose experience was passed on.
  Object.assign(weapon!, { refined_exp: 70 });
  Object.assign(relic!, { refined_exp: 3 });
  const items = [enBag_Weapon, enBag_Relic, enBag_SoulCard].map((bag_type) => ({
    bag_type,
    series: bagOf(actor, bag_type)[0]!.series,
  }));
  ask(player, 'c_rec_bag_item_3', { items });
  // The card itself isn't used up: it lies in the bag again, with its strengthening back at 0.
  expect(bagOf(actor, enBag_SoulCard)).toMatchObject([{ id: SOUL_CARD, strong: 0 }]);
  const irons = bagOf(actor, enBag_Other).filter(({ count }) => count === IRON_PILE);
  expect([irons.length, owned(actor, item(THING.blessing)) > 0]).toEqual([3, true]);
  // Exactly the weapon's 70 has reached the worn weapon in slot 0; the relic's 3 would make it 73.
  expect(wornOf(actor).pieces.get(0)!.refined_exp).toBe(70);
});

test('gear up to the colour that he has chosen falls apart before it comes into the bag', () => {
  const player = testPlayer();
  Store.setItemServer(Store.Bag_AUTO_REC_2, 2, StoreType.int4, false);
  ask(player, 'c_game_setting_1', { setting: Store.serverSetting });
  const before = coinsOf(player);
  const hat = item(armourId(1, 0));
  // The setting is 2, so qualities 1 and 2 fall apart on arrival while 5 gets through.
  player.gain([1, 2, 5].map((quality) => ({ ...hat, quality })));
  player.gain([item(weaponId(1, 1))]);
  expect(bagOf(player.actor, enBag_Defence).map(({ quality }) => quality)).toEqual([5]);
  expect(bagOf(player.actor, enBag_Weapon)).toHaveLength(1);
  expect(coinsOf(player)).toBeGreaterThan(before);
  Store.clear();
});
