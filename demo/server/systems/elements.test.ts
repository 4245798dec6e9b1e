/*
 * Plays through the pieces of the elements by the requests that a client sends: wearing,
 * combining, breaking, strengthening, tempering and choosing a suit. `hero` fills a bag with
 * pieces of given stages, and each test then compares bag, worn pieces, dust and properties.
 * Refused requests stand between good ones, so that the unchanged state shows the refusal.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { gearId } from '../../tables/items/armour';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { bagOf, type Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { isFinished } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';

const ICE = 2;
const [BAG, SWORD, SHOES] = [11, 36, 46];
/**
 * `gearId` gets ICE - 1 = 1, while the requests name the element as 2.
 */
const [sword, shoes] = [gearId(ICE - 1, 0), gearId(ICE - 1, 10)];

const stagesIn = ({ actor }: Player) => bagOf(actor, BAG).map(({ strong }) => strong);
const keys = (pieces: readonly Item[]) => pieces.map(({ series }) => series);
const dustOf = ({ actor }: Player): number =>
  bagOf(actor, 3).reduce((sum, { id, count }) => (id === THING.elementIce ? sum + count : sum), 0);

function hero(...pieces: readonly (readonly [id: number, stage: number])[]): Player {
  const player = testPlayer();
  // Level 65 is enough for the pieces of stage 1 and 2 that are worn here, but not for stage 3.
  player.hero.change({ [Prop.CREATURE_LEVEL]: 65 });
  player.gain(pieces.map(([id, strong]) => ({ ...item(id), strong })));
  return player;
}
const wear = (player: Player, pos: number, piece: Item) =>
  ask(player, 'c_take_on_equip_1', { pos, series: piece.series });

test('a worn piece gives the power of its element, and three alike become a better one in its place', () => {
  const player = hero([sword, 1], [sword, 1], [sword, 1], [sword, 1], [sword, 3]);
  const [worn, second, third, fourth, high] = bagOf(player.actor, BAG) as [Item, Item, Item, Item, Item];
  wear(player, SWORD, high); // for level 70
  wear(player, SWORD, worn);
  expect([wornOf(player.actor).pieces.get(SWORD), isFinished(player.actor, 1155)]).toEqual([worn, true]);
  const before = propertyOf(player.actor, Prop.ForstPower);
  expect([before > 0, propertyOf(player.actor, Prop.FlamePower)]).toEqual([true, 0]);

  const combine = (pieces: readonly Item[]) =>
    ask(player, 'c_element_equip_combine_19', { type: ICE, series: keys(pieces) });
  // Too few pieces, one piece named twice, mixed stages and an empty list: each must leave the bag
  // as it was.
  for (const wrong of [[second, third], [second, third, third], [second, third, high], []]) combine(wrong);
  // These are the second, third, fourth and high piece. The worn one has left the bag.
  expect(stagesIn(player)).toEqual([1, 1, 1, 3]);
  combine([second, third, worn]);
  // The worn piece was one of the three, so the result of stage 2 takes its place on the body. The
  // bag keeps the fourth piece and the high one.
  expect([stagesIn(player), wornOf(player.actor).pieces.get(SWORD)!.strong]).toEqual([[1, 3], 2]);
  expect(propertyOf(player.actor, Prop.ForstPower)).toBeGreaterThan(before);
  // `toContain` compares by identity: the fourth piece itself must still be there, not one like
  // it.
  expect(bagOf(player.actor, BAG)).toContain(fourth);
});

test('plain pieces are only broken: their dust strengthens places and tempers powers', () => {
  const player = hero([shoes, 2], [shoes, 2], [shoes, 2], [shoes, 1]);
  // A copy, so that the pieces can still be named after some have left the bag.
  const pieces = [...bagOf(player.actor, BAG)];
  const worn = pieces[3]!;
  // Three alike of stage 2, yet they don't combine: the three 2s in the bag below show it.
  ask(player, 'c_element_equip_combine_19', { type: ICE, series: keys(pieces.slice(0, 3)) });
  wear(player, SHOES, worn);
  ask(player, 'c_element_equip_break_20', { type: ICE, series: keys(pieces) }); // one is worn
  ask(player, 'c_element_equip_break_20', { type: 1, series: keys(pieces.slice(0, 3)) }); // of another element
  // One worn piece or a wrong element refuses the whole request, so no piece is lost and no dust
  // comes.
  expect([stagesIn(player), dustOf(player)]).toEqual([[2, 2, 2], 0]);
  ask(player, 'c_element_equip_break_20', { type: ICE, series: keys(pieces.slice(0, 3)) });
  const dust = dustOf(player);
  expect([stagesIn(player), dust > 0]).toEqual([[], true]);

  const attack = propertyOf(player.actor, Prop.CREATURE_ATTACK);
  ask(player, 'c_element_grid_strength_18', { type: ICE, pos_list: [] });
  // The empty list strengthens 14 places for 4 dust each, 56 in all.
  expect(dustOf(player)).toBe(dust - 14 * 4); // every place
  expect(propertyOf(player.actor, Prop.CREATURE_ATTACK)).toBeGreaterThan(attack);
  const power = propertyOf(player.actor, Prop.ForstPower);
  // Only ICE is tempered, for 2 dust. 7 and 0 cost nothing and change nothing.
  for (const type of [ICE, 7, 0]) ask(player, 'c_element_temper_16', { type });
  expect([propertyOf(player.actor, Prop.ElementTemperLv2), dustOf(player)]).toEqual([1, dust - 14 * 4 - 2]);
  expect(propertyOf(player.actor, Prop.ForstPower)).toBeGreaterThan(power);
});

test('a suit can be chosen with enough pieces', () => {
  const player = hero([sword, 1], [shoes, 1], [gearId(ICE - 1, 1), 1]);
  const choose = (suit_idx: number): number => {
    ask(player, 'c_element_use_suit_17', { suit_idx });
    return propertyOf(player.actor, Prop.ElementEquipUseSuitId);
  };
  expect(choose(ICE)).toBe(0);
  // Each piece put on leaves the bag, so index 0 is the next one. The order given to `hero` must
  // therefore match these places.
  for (const pos of [SWORD, SHOES, 37]) wear(player, pos, bagOf(player.actor, BAG)[0]!);
  // 1 and 9 are refused, and the suit chosen before stays.
  expect([choose(ICE), choose(1), choose(9)]).toEqual([ICE, ICE, ICE]);
});
