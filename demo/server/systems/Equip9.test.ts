/*
 * Tests how gear is put on and taken off: the order of the messages, the values that change, the
 * refusals, and what is left after a new login. Most cases ask a test player directly and compare
 * the names of the answers. The last one starts a real server with two bots, because it needs
 * somebody who watches.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { armourId, gearId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { item } from '../../tables/words';
import { bagOf, type Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { kindOf } from '../hero/pieces';
import { wornOf } from '../hero/worn';
import { startServer } from '../startServer';
import { ask, testPlayer } from '../testPlayer';

const { BagType } = gameProto.enum_def;
/**
 * PLAIN is what a new hero holds, and HEAVY is beyond his level. GUN is here for its bullets.
 */
const [PLAIN, BETTER, HEAVY, GUN] = [weaponId(1, 1), weaponId(4, 1), weaponId(1, 9), weaponId(2, 1)];

/**
 * Keeps only the messages about worn things and bags, so that changes of properties don't disturb
 * the comparison.
 */
const ofThings = (messages: readonly string[]): string[] => messages.filter((name) => /_(take|bag)_/.test(name));
/**
 * A refused request yields an empty list. Without a piece no series is sent, which is a case of
 * its own below.
 */
const wear = (player: Player, pos: number, piece: Item | undefined): string[] =>
  ofThings(ask(player, 'c_take_on_equip_1', { pos, series: piece?.series }));
const takeOff = (player: Player, pos: number): string[] => ofThings(ask(player, 'c_take_off_equip_2', { pos }));
/**
 * The tests rely on this order: 0 is attack, 1 defence, 2 the most health.
 */
const body = ({ actor }: Player) =>
  [Prop.CREATURE_ATTACK, Prop.CREATURE_DEFENCE, Prop.CREATURE_MAXHP].map((property) => propertyOf(actor, property));

test('what he wears changes places with what lies in his bag, and makes him stronger', () => {
  const player = testPlayer();
  player.gain([item(BETTER), { ...item(armourId(1, 0)), quality: 4 }]);
  const [axe] = bagOf(player.actor, BagType.enBag_Weapon);
  const before = body(player);
  // The order matters: the client empties the slot, fills it, and only then gets the former weapon
  // back in the bag.
  expect(wear(player, 0, axe)).toEqual(['s_take_off_equip_3', 's_take_on_equip_2', 's_bag_add_new_item_2']);
  expect([
    propertyOf(player.actor, Prop.CREATURE_WeaponId),
    bagOf(player.actor, BagType.enBag_Weapon).map(({ id }) => id),
  ]).toEqual([BETTER, [PLAIN]]);
  // Exactly five more than with the first weapon, so this also notices changes in the tables.
  expect(body(player)[0]).toBe(before[0]! + 5);

  const [hat] = bagOf(player.actor, BagType.enBag_Defence);
  expect(hat!.attr!.length).toBe(2); // of the third colour
  // The slot was empty, so nothing is taken off and nothing goes back to the bag.
  expect(wear(player, 1, hat)).toEqual(['s_take_on_equip_2']);
  expect(body(player)[1]).toBeGreaterThan(before[1]!);
  expect(takeOff(player, 1)).toEqual(['s_take_off_equip_3', 's_bag_add_new_item_2']);
  // Attack is left out, because he still holds the better weapon. The hat must come back with the
  // same attributes.
  expect([body(player).slice(1), bagOf(player.actor, BagType.enBag_Defence)]).toEqual([before.slice(1), [hat]]);
});

test('his attack button counts the shots of the gun in his hand', () => {
  const player = testPlayer();
  player.gain([item(GUN)]);
  // The first swap puts the plain weapon into the bag, where the second round finds it. So the gun
  // must come first.
  const sizes = [GUN, PLAIN].map((id) => {
    wear(
      player,
      0,
      bagOf(player.actor, BagType.enBag_Weapon).find((piece) => piece.id === id),
    );
    return propertyOf(player.actor, Prop.ACTOR_MaxBullets);
  });
  // A weapon without shots has to set the number back to 0, or the gun's 12 would stay.
  expect(sizes).toEqual([12, 0]);
});

test('he wears only what is his, fits the slot, and he is strong enough for', () => {
  const player = testPlayer();
  player.gain([item(HEAVY), item(armourId(1, 0)), item(gearId(0, 0)), item(1400), item(THING.cake)]);
  const [heavy, hat, gear, card, cake] = [
    BagType.enBag_Weapon,
    BagType.enBag_Defence,
    BagType.enBag_PhysicalElementEquip,
    BagType.enBag_SoulCard,
    BagType.enBag_Other,
  ].map((bag) => bagOf(player.actor, bag)[0]);
  // All but the server is the same as in the hat that he does own, so the series must be compared
  // as a whole.
  const stranger = { ...hat!, series: { ...hat!.series, server: 99 } };
  // Slot and piece of each try. They fail for reasons such as a level too low, a wrong or unknown
  // slot, a foreign series or none at all.
  const tries: [number, Item | undefined][] = [
    [0, heavy],
    [2, hat],
    [0, hat],
    [1, stranger],
    [1, undefined],
    [999, hat],
    [22, gear],
    [16, card],
    [kindOf(THING.cake), cake],
  ];
  expect(tries.flatMap(([pos, piece]) => wear(player, pos, piece))).toEqual([]);
  // The weapon's slot can be filled anew, but not emptied.
  expect(takeOff(player, 0)).toEqual([]);
  expect([...wornOf(player.actor).pieces.values()].map(({ id }) => id)).toEqual([PLAIN]);
});

test('others see his weapon at once, and he still holds it when he comes back', async () => {
  const { apiUrl, accounts, stop } = await startServer();
  const [ada, bob] = [await Bot.enter(apiUrl, 'ada'), await Bot.enter(apiUrl, 'bob')];
  // Bob has to see Ada first, or he might not be told of her new weapon.
  await expect.poll(() => bob.heard).toContain('s_actor_appear_2');
  // Looked up anew at each call, because Ada has another client and player after she comes back.
  const player = () => accounts.find('ada')!.client!.player!;
  player().gain([item(BETTER)]);
  const [axe] = bagOf(player().actor, BagType.enBag_Weapon);
  const seen = await bob.answer(gameProto.s_entity_prop_change_5, () =>
    ada.say(gameProto.c_take_on_equip_1, { pos: 0, series: axe!.series }),
  );
  ada.leave();
  expect(Number(seen.vals[Prop.CREATURE_WeaponId])).toBe(BETTER);
  await Bot.enter(apiUrl, 'ada');
  const worn = [...wornOf(player().actor).pieces.values()];
  // Both sides of the swap must outlast the login: the better weapon in the hand, the plain one in
  // the bag.
  expect([worn, bagOf(player().actor, BagType.enBag_Weapon)].map((items) => items.map(({ id }) => id))).toEqual([
    [BETTER],
    [PLAIN],
  ]);
  bob.leave();
  await stop();
});
