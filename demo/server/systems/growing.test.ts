/*
 * Strengthens slots, weapons, relics, runes and soul cards by sending the requests of a client,
 * and checks the price, the gain and the refusals. Each test gets a new player of level 60, fills
 * his bags with gain, and names single things in requests by their series. A refused request
 * mostly gives an empty list of replies, so several refusals are joined with flat and compared
 * with []. Dice are fixed by replacing Math.random around one request.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { relicId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { coins, item, some } from '../../tables/words';
import { bagOf, type Item } from '../hero/bags';
import { propertyOf, strengthen } from '../hero/body';
import { slotLevels } from '../hero/gear';
import type { Player } from '../hero/Player';
import { rowOf } from '../hero/records';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';

const { BagType, ActorDataType } = gameProto.enum_def;
const HAND = { time: 0, series: 0, server: 0 };
const [SWORD, RUNE, CARD, ANY_CARD] = [weaponId(1, 1), 2401, 1402, 694];

let player: Player;
beforeEach(() => {
  player = testPlayer();
  player.hero.change({ [Prop.CREATURE_LEVEL]: 60 });
  strengthen(player.actor);
});

const attack = (): number => propertyOf(player.actor, Prop.CREATURE_ATTACK);
const lying = (bag: number): readonly Item[] => bagOf(player.actor, bag);
const keys = (items: readonly Item[]) => items.map(({ series }) => series);

test('a slot gets stronger for its price, and by nothing else', () => {
  const forge = (pos: number) => ask(player, 'c_equip_grid_strength_4', { pos });
  const before = attack();
  expect([forge(0), forge(1), forge(99), forge(-1)].flat()).toEqual([]);
  player.gain([item(THING.strengthenStone, 2), coins(1000)]);
  expect(forge(0)).toContain('s_equip_grid_data_5');
  expect([slotLevels(player.actor).get(0), attack() > before]).toEqual([1, true]);
  // Two stones pay for two steps. The third request finds none left and gets no answer.
  expect([forge(0).length > 0, forge(0)]).toEqual([true, []]);
});

test('a weapon rises by what it eats, each thing once', () => {
  player.gain([item(SWORD), item(SWORD), item(THING.starIron1, 8)]);
  const [one, two] = lying(BagType.enBag_Weapon);
  const rise = (materials: readonly object[]) => ask(player, 'c_weapon_star_up_3', { series: HAND, materials });
  // Refused are an empty meal, the weapon as its own food and one sword named twice, which would
  // otherwise count as two.
  expect([rise([]), rise([HAND]), rise([one!.series, one!.series])].flat()).toEqual([]);
  // The items in the list are the stored ones, so this changes the sword in the bag. When it is
  // eaten, its 7 have to pass to the weapon in the hand.
  one!.refined_exp = 7;
  expect(rise([one!.series])).toContain('s_weapon_star_up_ret_6');
  const held = wornOf(player.actor).pieces.get(0)!;
  expect([held.strong, held.refined_exp, held.attr?.length]).toEqual([1, 7, 1]);
  expect(lying(BagType.enBag_Weapon)).toEqual([two]);
  const [iron] = lying(BagType.enBag_Other);
  expect(rise([two!.series, two!.series])).toEqual([]);
  // Any pile counts once: the smallest one goes, and no more than that ever comes back.
  expect(rise([two!.series, iron!.series])).toContain('s_weapon_star_up_ret_6');
  expect([held.strong, held.iron, lying(BagType.enBag_Other)]).toEqual([2, 14, [iron]]);
});

test('refining always answers, and gives back what a meal had eaten', () => {
  const refine = (materials: readonly object[]) => ask(player, 'c_weapon_refined_5', { series: HAND, materials });
  expect(refine([])).toEqual(['s_equip_attr_update_4', 's_equip_attr_update_4']);
  player.gain([item(weaponId(4, 5))]);
  const [axe] = lying(BagType.enBag_Weapon);
  // The result must be above 500: the axe gives back what was put into it and is worth something
  // itself.
  axe!.refined_exp = 500;
  refine([axe!.series]);
  const held = wornOf(player.actor).pieces.get(0)!;
  expect([held.refined_exp! > 500, held.quality! > 0, lying(BagType.enBag_Weapon)]).toEqual([true, true, []]);
});

test('a blessing may rise, fall or throw the relic out; charms keep it, and levels change places', () => {
  player.gain([
    item(relicId(10, 0)),
    item(relicId(11, 0)),
    item(THING.blessing, 900),
    item(THING.protectCharm, 99),
    coins(9e6),
  ]);
  const [grail, ball] = lying(BagType.enBag_Relic);
  for (const [pos, relic] of [
    [10, grail],
    [11, ball],
  ] as const)
    ask(player, 'c_take_on_equip_1', { pos, series: relic!.series });
  // Fixes the dice for one blessing and frees them before anything is compared. A roll of 0
  // succeeds; 0.9999 is the bad end, which throws the relic out unless item_protect is set.
  const bless = (luck: number, item_protect = false) => {
    vi.spyOn(Math, 'random').mockReturnValue(luck);
    const told = ask(player, 'c_relic_blessing_6', { type: 10, lv_protect: false, item_protect });
    vi.restoreAllMocks();
    return told;
  };
  for (let i = 0; i < 7; i++) bless(0);
  expect(grail!.refined_exp).toBe(7);
  expect([bless(0.9999, true).includes('s_take_off_equip_3'), grail!.refined_exp]).toEqual([false, 7]);
  // The second of two quick taps changes nothing.
  ask(player, 'c_relic_blessing_exchange_7', { seriesA: grail!.series, seriesB: ball!.series }, 2);
  // One exchange turns 7 and 0 into 0 and 7. Had the second tap counted too, the levels would be
  // back where they were.
  expect([grail!.refined_exp, ball!.refined_exp]).toEqual([0, 7]);
  expect([bless(0.9999).includes('s_take_off_equip_3'), lying(BagType.enBag_Relic)]).toEqual([true, [grail]]);
});

test('runes lie in no bag, go into holes that are open, and three make a better one', () => {
  player.gain([{ ...item(RUNE, 4), quality: 1 }, some(Prop.BindStarCoin, 40)]);
  const owned = (quality: number) => rowOf(player.actor, ActorDataType.ADT_FuWenData, RUNE, quality)?.val ?? 0;
  const inlay = (pos: number) =>
    ask(player, 'c_fuwen_take_on_9', { fuwen: { id: RUNE, quality: 1 }, relic_pos: 10, pos });
  // Hole 2 is still closed, and 6 and 101 can't be used either. The last number shows that the
  // four runes went to their own rows, not into the bag.
  expect([inlay(2), inlay(6), inlay(101), lying(BagType.enBag_Other).length]).toEqual([[], [], [], 0]);
  const before = attack();
  inlay(1);
  expect([owned(1), attack() > before]).toEqual([3, true]);
  ask(player, 'c_fuwen_unlock_12', { relic_pos: 10, pos: 2 });
  expect(propertyOf(player.actor, Prop.BindStarCoin)).toBe(0);
  expect(inlay(2)).toEqual([]); // the relic has this rune already
  const merge = (...counts: number[]) =>
    ask(player, 'c_fuwen_merge_11', { merges: counts.map((count) => ({ id: RUNE, quality: 1, count })) });
  // Two are too few and a negative count is refused. The pair asks for 3 + 3 = 6 while he owns 3,
  // so the counts have to be summed over the whole request: neither half is done.
  expect([merge(2), merge(-3), merge(3, 3)].flat()).toEqual([]);
  merge(3);
  expect([owned(1), owned(2)]).toEqual([0, 1]);
  ask(player, 'c_fuwen_take_off_10', { relic_pos: 10, pos: 1 });
  // One rune is back in his hands and the attack is exactly what it was before, so taking off
  // leaves nothing behind.
  expect([owned(1), attack()]).toEqual([1, before]);
});

test('a soul card needs an open place, and luck for its stars', () => {
  player.gain([item(CARD), item(CARD), item(ANY_CARD), item(THING.soulThread, 99), item(THING.gemDrill, 5)]);
  player.reach('enter'); // threads and drills of old heroes go into the purse
  const [card, twin] = lying(BagType.enBag_SoulCard);
  const raise = () => ask(player, 'c_soulcard_grid_strong_14', { pos: 16 });
  player.gain([some(Prop.SoulCarditem2, 5), some(Prop.BindDomain, 40)]);
  // He has all he needs, so the refusal comes from the closed place alone; the same request works
  // after unlocking.
  expect(raise()).toEqual([]);
  ask(player, 'c_soulcard_grid_unlock_13', { pos: 16 });
  expect([raise().includes('s_equip_grid_data_5'), slotLevels(player.actor).get(16)]).toEqual([true, 1]);
  const rise = (luck: number, ...materials: readonly Item[]) => {
    vi.spyOn(Math, 'random').mockReturnValue(luck);
    const told = ask(player, 'c_soulcard_item_star_up_15', { series: card!.series, materials: keys(materials) });
    vi.restoreAllMocks();
    return told;
  };
  expect(rise(0, card!)).toEqual([]);
  // A bad roll costs the attempt and leaves the card without a star.
  expect([rise(0.9999, twin!).includes('s_soulcard_up_star_fail_10'), card!.strong ?? 0]).toEqual([true, 0]);
  // Looked up by id, since the bag may have changed with the failed attempt and a position in it
  // can't be relied on.
  const [any] = lying(BagType.enBag_SoulCard).filter(({ id }) => id === ANY_CARD);
  expect([rise(0, any!).includes('s_weapon_star_up_ret_6'), card!.strong]).toEqual([true, 1]);
});

test('materials become others as often as they suffice', () => {
  const merge = (cnt: number) => ask(player, 'c_material_merge_25', { id: 1, idx: 1, cnt });
  player.gain([item(THING.strengthenStone, 12), coins(5000)]);
  // One piece takes 5 stones: two leave 12 - 10 = 2, as seen below, and three would need 15. Zero,
  // negative and broken counts must be refused as well.
  expect([merge(3), merge(0), merge(-1), merge(0.5)].flat()).toEqual([]);
  expect(merge(2).at(-1)).toBe('s_material_merge_success_23');
  expect(lying(BagType.enBag_Other).map(({ id, count }) => [id, count])).toEqual([
    [THING.strengthenStone, 2],
    [THING.fineStone, 2],
  ]);
});
