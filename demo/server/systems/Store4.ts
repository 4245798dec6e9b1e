/*
 * Sells the wares of the shops, and passes free gifts and purchases with vouchers on to the
 * orders. A purchase goes through the ware, the function behind the shop, the conditions, the
 * limit and the room in the bag before anything is paid; then the goods are given and the purchase
 * is written down. Those records carry the number of their period, so limits start anew by
 * themselves when that number changes.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { ARENA, GOODS, PET_SHOP } from '../../tables/core/functions';
import { rowsOf } from '../../tables/table';
import { SHOPS, shops } from '../../tables/town/shops';
import { SINCE_MONDAY, today } from '../clock';
import { useAd } from '../hero/ads';
import { count } from '../hero/deeds';
import { mayUse } from '../hero/functions';
import { isPast, meets } from '../hero/meets';
import { greet, pageOf, payWithVouchers, takeFree } from '../hero/orders';
import type { Player } from '../hero/Player';
import { fits } from '../hero/piles';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { tellOver, tip } from '../hero/tip';
import { ALWAYS, isAlive, system } from './system';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
const { achieve_ShopBuy } = gameProto.enum_def.AchieveEventID;
const WARES = rowsOf(shops, 'CFG_StoreItem');
type Ware = (typeof WARES)[number];
/**
 * In this table `id` is the shop and `idx` the place in it, so it takes both to name a ware.
 */
const wareOf = (store: number, place: number): Ware | undefined =>
  WARES.find(({ id, idx }) => id === store && idx === place);

/** The function behind each shop. */
const COUNTERS: Readonly<Partial<Record<number, number>>> = {
  [SHOPS.general]: GOODS,
  [SHOPS.guild]: FuncId.Guild,
  [SHOPS.arena]: ARENA,
  [SHOPS.pets]: PET_SHOP,
  [SHOPS.launch]: FuncId.OpenServerCarnival,
  [SHOPS.launchGifts]: FuncId.OpenServerCarnival,
  [SHOPS.physics]: FuncId.PhysicsActivity,
  [SHOPS.physicsGifts]: FuncId.PhysicsActivity,
};

/** By the kind of limit: the number of the day, week or month that is counted now. */
const PERIODS = [
  () => 0,
  today,
  () => Math.floor((today() + SINCE_MONDAY) / 7),
  () => Math.floor(today() / 30),
  () => 0,
];
/**
 * A month is a block of thirty days, not one of the calendar: day 59 is in period 1, day 60 in
 * period 2. Kinds 0 and 4, like unknown ones, stay at period 0, so their purchases never expire.
 */
const periodOf = ({ limit_type }: Ware): number => PERIODS[limit_type]?.() ?? 0;

/** Of a row, `val` is how often he has bought it, and `lv` when. */
function boughtOf({ actor }: Player, ware: Ware): number {
  // A record of an earlier period counts as nothing bought, even before `renew` has set it to 0.
  const row = rowOf(actor, ADT_StoreBuyRecord, ware.id, ware.idx);
  return row && row.lv === periodOf(ware) ? row.val : 0;
}

/** What was bought yesterday counts no more. */
function renew(player: Player): void {
  for (const { id, idx, val } of rowsOfKind(player.actor, ADT_StoreBuyRecord)) {
    const ware = wareOf(id, idx);
    // A record with a number that `boughtOf` doesn't count is from an earlier period. Records of
    // wares no longer in the table are left as they are.
    if (ware && val && !boughtOf(player, ware)) setRow(player.actor, ADT_StoreBuyRecord, id, idx, { val: 0 });
  }
}

/** Whatever is sold over a counter. */
export const store4 = system(
  4,
  ALWAYS,
  {
    c_buy_store_item_1(player, { store, idx, count: times, is_ad }) {
      const ware = wareOf(store, idx);
      // Numbers below 1 stop here, before they can reach the price or the record.
      if (!ware || times < 1 || !mayUse(player, COUNTERS[store]!)) return;
      if (isPast(ware.show_condition)) return tellOver(player);
      if (!meets(player.actor, [...ware.show_condition, ...ware.buy_condition])) return;
      const bought = boughtOf(player, ware);
      // Limits need both a number and a kind. With a limit of 5 and 3 bought, 2 more pass, while 3
      // more would make 6 and are refused whole.
      if (ware.limit_cnt > 0 && ware.limit_type && bought + times > ware.limit_cnt) return;
      // Single wares that find no room follow by letter; nobody's dialog sells more than fits.
      if (
        times > 1 &&
        !fits(
          player.actor,
          ware.item.map((one) => ({ ...one, count: one.count * times })),
        )
      )
        return tip(player, '背包已满');
      // A ware with an ad can't be bought for its price, and goes one at a time. The ad is used
      // only after the other two tests hold, so a wrong request doesn't spend it.
      const isPaid = ware.ad_id ? is_ad && times === 1 && useAd(player, ware.ad_id) : player.pay(ware.price, times);
      if (!isPaid) return;
      player.gain(ware.item, times);
      // `bought` is 0 in a new period, so this starts the count again instead of adding to the old
      // one.
      setRow(player.actor, ADT_StoreBuyRecord, store, idx, { lv: periodOf(ware), val: bought + times });
      count(player.actor, achieve_ShopBuy, store, times);
    },
    c_get_free_rmb_gift_4(player, { id }) {
      // The gift's page decides which function must be open to him.
      if (mayUse(player, pageOf(id))) takeFree(player.actor, id);
    },
    c_use_godmoney_buy_item_6(player, { rmb_id }) {
      if (mayUse(player, pageOf(rmb_id))) payWithVouchers(player.actor, rmb_id);
    },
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
