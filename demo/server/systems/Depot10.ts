/*
 * Sells extra room in the bags and carries items between them and the depot. Both transfers find
 * the named items on the server, check the room for the whole request and then pass each item to
 * move, which changes the bags and tells the client. A request that doesn't fit moves nothing.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { type Item, putInto, takeOut } from '../hero/bags';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { bagTypeOf, findItem, roomIn } from '../hero/piles';
import { system } from './system';

type BagType = gameProto.enum_def.BagType;
const { enBag_Depot } = gameProto.enum_def.BagType;

const BAGS = new Map(rowsOf(tables, 'CFG_Bag').map((row) => [row.id, row]));

export function move(player: Player, item: Item, from: BagType, to: BagType): void {
  takeOut(player.actor, from, item);
  putInto(player.actor, to, item);
  player.send(gameProto.s_bag_delete_item_4, { type: from, series: item.series });
  player.send(gameProto.s_bag_add_new_item_2, { type: to, item });
}

/** Room in the bags, and the depot where things lie that nobody needs today. */
export const depot10 = system(10, FuncId.Bag, {
  c_enlarge_user_bag_4(player, { bag_type, cnt }) {
    // Rows count from 1 and bag types from 0, so type 0 reads row 1. A bag without a price can't
    // be enlarged.
    const bag = BAGS.get(bag_type + 1);
    if (!bag?.consume.length) return;
    const { cnt_prop, default: size, max, consume } = bag;
    const bought = propertyOf(player.actor, cnt_prop);
    // With a size of 100, 20 bought and a max of 125, five more pass and six don't. The limit
    // stands before pay, so a refusal costs nothing.
    if (size + bought + cnt <= max && player.pay(consume, cnt)) player.hero.change({ [cnt_prop]: bought + cnt });
  },

  c_bag_to_depot_5(player, { items }) {
    // The item itself is the key, so one that is named twice takes up room once and moves once.
    const chosen = new Map(
      items.flatMap(({ bag_type, serises }) => {
        const item = findItem(player.actor, bag_type, serises);
        // Neither what lies there already, nor what he wears: gems on their board are in a bag, too.
        return item && bagTypeOf(item.id) === bag_type ? [[item, bag_type] as const] : [];
      }),
    );
    if (!chosen.size || chosen.size > roomIn(player.actor, enBag_Depot)) return;
    for (const [item, from] of chosen) move(player, item, from, enBag_Depot);
    player.send(gameProto.s_bag_to_depot_5);
  },

  c_depot_to_bag_6(player, { serises }) {
    const chosen = [...new Set(serises.flatMap((series) => findItem(player.actor, enBag_Depot, series) ?? []))];
    // Things go back to the bag of their kind, so room is counted for each bag. If one bag is too
    // full, the whole request stops.
    const needed = groupBy(chosen, ({ id }) => bagTypeOf(id));
    if ([...needed].some(([type, items]) => items.length > roomIn(player.actor, type))) return;
    for (const item of chosen) move(player, item, enBag_Depot, bagTypeOf(item.id));
    player.send(gameProto.s_depot_to_bag_6);
  },
});
