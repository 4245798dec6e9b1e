/*
 * Plays through the gem system with a test player: wearing gems and a board, merging, and drawing
 * with tickets. Messages go in through `ask`, and bags and properties are read afterwards, so a
 * refusal shows as a state that hasn't changed. The steps of a test build on one another and can't
 * change places.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { bagOf, type Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';

const { enBag_ChessBoard: BOARDS, enBag_Diamond: GEMS, enBag_DiamondBoard: WORN } = gameProto.enum_def.BagType;
const [GEM, BOARD] = [2701, 2711];
const [BAR, SQUARE] = [2, 5];

const give = (player: Player, id: number, count: number, quality = 1, strong = 0): void =>
  player.gain([{ type: Prop.Item, id, count, quality, strong }]);
const series = (items: readonly Item[]) => items.map((one) => one.series);

test('gems are worn where they fit, and a board of their element makes them better', () => {
  const heard: unknown[] = [];
  const player = testPlayer(undefined, (message, fields) => heard.push([message, fields.type]));
  const attack = (): number => propertyOf(player.actor, Prop.CREATURE_ATTACK);
  give(player, GEM, 1, 10, SQUARE);
  give(player, GEM, 1, 10, BAR);
  give(player, BOARD, 1, 10);
  const [square, bar] = bagOf(player.actor, GEMS) as [Item, Item];
  const wear = (gem: Item, grid: number) => ask(player, 'c_diamond_take_on_11', { series: gem.series, grid });
  // A worn gem keeps its cell in `refined_exp`.
  const cells = () => bagOf(player.actor, WORN).map(({ refined_exp }) => refined_exp);
  const before = attack();
  // -1 and 36 lie outside the cells 0 to 35. 5 and 30 are among them, but the square doesn't fit
  // there.
  for (const grid of [-1, 5, 30, 36]) wear(square, grid); // over the edge
  expect(cells()).toEqual([]);
  wear(square, 28);
  const worn = attack();
  expect(worn).toBeGreaterThan(before);
  wear(bar, 34);
  expect(cells()).toEqual([28]);

  // Forgets the messages so far, so that exactly the next two are compared.
  heard.length = 0;
  wear(square, 0); // a refusal is told like a move
  wear(square, 35);
  const moved = ['s_bag_add_new_item_2', WORN];
  // The move to 0 worked and the one to 35 didn't, yet both bring the same message.
  expect([cells(), heard]).toEqual([[0], [moved, moved]]);

  ask(player, 'c_chess_board_oper_13', { type: 1, series: bagOf(player.actor, BOARDS)[0]!.series });
  expect(attack()).toBeGreaterThan(worn);
  expect(propertyOf(player.actor, Prop.growUpFundVal4)).toBe(10);
  ask(player, 'c_chess_board_oper_13', { type: 2, series: null });
  // The gem is still worn when the depot is asked for it. Both gems are in their bag at the end,
  // so this moved nothing.
  ask(player, 'c_bag_to_depot_5', { items: [{ bag_type: WORN, serises: square.series }] }); // first he takes it off
  ask(player, 'c_diamond_take_off_12', { grid: 0 });
  expect([attack(), cells(), bagOf(player.actor, GEMS).length]).toEqual([before, [], 2]);
});

test('three gems become a better one, if they are alike and his', () => {
  const player = testPlayer();
  give(player, GEM, 5);
  give(player, GEM + 1, 1, 2);
  const qualities = () => bagOf(player.actor, GEMS).map(({ quality }) => quality);
  // Five gems given at once lie as five pieces with a series each. The gap skips the fifth, and
  // `other` is the one of quality 2.
  const [a, b, c, d, , other] = series(bagOf(player.actor, GEMS));
  const merge = (...list: ReturnType<typeof series>[]) =>
    ask(player, 'c_diamond_compose_9', { list: list.map((set) => ({ series: set })) });
  // The refusals in turn: one gem named three times, too few, unequal qualities, and `c` and `d`
  // used more often than he has them. The first set of the last call would do by itself, but falls
  // with the second.
  merge([a, a, a]);
  merge([a, b]);
  merge([a, b, other]);
  merge([a, b, c], [c, d, d]);
  expect(qualities()).toEqual([1, 1, 1, 1, 1, 2]);
  merge([a, b, c]);
  // Three of the five are gone, and one of quality 2 has joined the other.
  expect(qualities()).toEqual([1, 1, 2, 2]);
});

test('tickets find gems, and ten at once a board as well', () => {
  const player = testPlayer();
  player.gain([item(THING.gemTicket2, 11)]);
  // The first ten can be paid and the second can't any more, 5 and -1 aren't on offer, and what is
  // left pays for one: 11 gems.
  for (const count of [10, 10, 5, -1, 1]) ask(player, 'c_diamond_buy_8', { id: 2, count });
  expect(bagOf(player.actor, GEMS).map(({ quality }) => quality)).toEqual(Array(11).fill(3));
  expect(bagOf(player.actor, BOARDS).map(({ quality }) => quality)).toEqual([3]);
});
