import { gameProto } from '#proto';
import { keep } from '../Accounts';
import { serverSeconds } from '../clock';
import type { Player } from '../Player';
import { system } from '../system';

type BagType = gameProto.enum_def.BagType;
const { BagType } = gameProto.enum_def;

export interface Item {
  readonly series: { readonly time: number; readonly series: number; readonly server: number };
  readonly id: number;
  count: number;
}

const PAGE = 50;

const bagsOf = keep('bags', () => ({ lastSeries: 0, bags: new Map<BagType, Item[]>() }));

function bagOf({ actor }: Player, type: BagType): Item[] {
  const { bags } = bagsOf(actor);
  if (!bags.has(type)) bags.set(type, []);
  return bags.get(type)!;
}

/** What the player owns and doesn't wear. */
export const bag10 = system(10, {
  c_get_bag_items_1(player, { type }) {
    if (!(type in BagType)) return;
    const items = bagOf(player, type);
    const all_page = Math.max(1, Math.ceil(items.length / PAGE));
    for (let page = 1; page <= all_page; page++) {
      const list = items.slice((page - 1) * PAGE, page * PAGE);
      player.send(gameProto.s_push_bag_item_1, { type, cur_page: page, all_page, page_cnt: list.length, list });
    }
  },
});

/** Puts things into a bag, on top of equal ones. */
export function give(player: Player, id: number, count: number, type: BagType = BagType.enBag_Other): void {
  const items = bagOf(player, type);
  const equal = items.find((item) => item.id === id);
  if (equal) {
    equal.count += count;
    player.send(gameProto.s_bag_item_num_change_3, { type, series: equal.series, cnt: equal.count });
    return;
  }
  const { actor } = player;
  const series = { time: serverSeconds(), series: ++bagsOf(actor).lastSeries, server: actor.server };
  const item = { series, id, count };
  items.push(item);
  player.send(gameProto.s_bag_add_new_item_2, { type, item });
}
