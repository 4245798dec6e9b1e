/*
 * Checks that bag types outside the enum neither come into being through requests nor survive,
 * when empty, the reading of a stored hero. The first test sends requests as a client would; the
 * second builds Accounts on a fake store, so that the sweeper in bags.ts runs over prepared
 * memory.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { THING } from '../../tables/items/things';
import { Accounts } from '../accounts/Accounts';
import { ask, testPlayer } from '../testPlayer';
import { bagsOf } from './bags';

const { enBag_Other } = gameProto.enum_def.BagType;

test('whoever names bags that there aren’t makes none, and is refused', () => {
  const player = testPlayer();
  // The map is live, so its entries are copied before the requests; otherwise it would be compared
  // with itself.
  const before = [...bagsOf(player.actor).bags];
  const series = { time: 1, series: 1, server: 1 };
  for (const bag_type of [-1, 15, 777, 2 ** 31 - 1]) {
    const items = [{ bag_type, series, serises: series, use_cnt: 1 }];
    const told = [
      ...ask(player, 'c_use_bag_item_2', { bag_type, items }),
      ...ask(player, 'c_rec_bag_item_3', { items }),
      ...ask(player, 'c_bag_to_depot_5', { items }),
      ...ask(player, 'c_use_bag_gift_7', { bag_type, serise: series, use_cnt: 1 }),
      ...ask(player, 'c_take_on_equip_1', { pos: bag_type, series }),
      ...ask(player, 'c_get_bag_items_1', { type: bag_type === 15 ? 777 : bag_type }),
    ];
    expect(told).toEqual([]);
  }
  expect([...bagsOf(player.actor).bags]).toEqual(before);
});

test('bags that once were made so are thrown away when a hero is read, unless something lies in them', () => {
  const bread = { series: { time: 1, series: 1, server: 1 }, id: THING.bread, count: 1 };
  // One empty bag of a known type, one empty and one filled of unknown types: only 777 meets both
  // conditions for removal.
  const bags = new Map([
    [enBag_Other, []],
    [777, []],
    [778, [bread]],
  ]);
  const actor = { id: 2, name: 'L', server: 1, properties: new Map(), memory: new Map([['bags', { bags }]]) };
  const save = vi.fn();
  const store = { read: () => [{ id: 1, name: 'ada', servers: [1], actors: [actor], lastId: 2 }], save };
  const accounts = new Accounts(store as never);
  expect([...bagsOf(accounts.actorOf(2)!).bags.keys()]).toEqual([enBag_Other, 778]);
  // The sweeper returns true because 777 has gone, and that makes the store write once.
  expect(save).toHaveBeenCalledOnce();
});
