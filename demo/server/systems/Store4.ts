import { gameProto } from '#proto';
import { rowsOf } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import { SINCE_MONDAY, today } from '../clock';
import { useAd } from '../hero/ads';
import { count } from '../hero/deeds';
import { isPast, meets } from '../hero/meets';
import { greet, payWithVouchers, takeFree } from '../hero/orders';
import type { Player } from '../hero/Player';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { tellOver } from '../hero/tip';
import { isAlive, system } from './system';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
const { achieve_ShopBuy } = gameProto.enum_def.AchieveEventID;
const WARES = rowsOf(shops, 'CFG_StoreItem');
type Ware = (typeof WARES)[number];
const wareOf = (store: number, place: number): Ware | undefined =>
  WARES.find(({ id, idx }) => id === store && idx === place);

/** By the kind of limit: the number of the day, week or month that is counted now. */
const PERIODS = [
  () => 0,
  today,
  () => Math.floor((today() + SINCE_MONDAY) / 7),
  () => Math.floor(today() / 30),
  () => 0,
];
const periodOf = ({ limit_type }: Ware): number => PERIODS[limit_type]?.() ?? 0;

/** Of a row, `val` is how often he has bought it, and `lv` when. */
function boughtOf({ actor }: Player, ware: Ware): number {
  const row = rowOf(actor, ADT_StoreBuyRecord, ware.id, ware.idx);
  return row && row.lv === periodOf(ware) ? row.val : 0;
}

/** What was bought yesterday counts no more. */
function renew(player: Player): void {
  for (const { id, idx, val } of rowsOfKind(player.actor, ADT_StoreBuyRecord)) {
    const ware = wareOf(id, idx);
    if (ware && val && !boughtOf(player, ware)) setRow(player.actor, ADT_StoreBuyRecord, id, idx, { val: 0 });
  }
}

/** Whatever is sold over a counter. */
export const store4 = system(
  4,
  {
    c_buy_store_item_1(player, { store, idx, count: times, is_ad }) {
      const ware = wareOf(store, idx);
      if (!ware || times < 1) return;
      if (isPast(ware.show_condition)) return tellOver(player);
      if (!meets(player.actor, [...ware.show_condition, ...ware.buy_condition])) return;
      const bought = boughtOf(player, ware);
      if (ware.limit_cnt > 0 && ware.limit_type && bought + times > ware.limit_cnt) return;
      const isPaid = ware.ad_id ? is_ad && times === 1 && useAd(player, ware.ad_id) : player.pay(ware.price, times);
      if (!isPaid) return;
      player.gain(ware.item, times);
      setRow(player.actor, ADT_StoreBuyRecord, store, idx, { lv: periodOf(ware), val: bought + times });
      count(player.actor, achieve_ShopBuy, store, times);
    },
    c_get_free_rmb_gift_4: ({ actor }, { id }) => takeFree(actor, id),
    c_use_godmoney_buy_item_6: ({ actor }, { rmb_id }) => payWithVouchers(actor, rmb_id),
  },
  {
    check: isAlive,
    hour: renew,
    enter(player) {
      greet(player.actor);
      renew(player);
    },
  },
);
