import { gameProto } from '#proto';
import { MYSTERY_GOODS } from '../../tables/core/functions';
import { rowsOf } from '../../tables/table';
import { mysteryConditions, shops } from '../../tables/town/shops';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { useAd } from '../hero/ads';
import { count } from '../hero/deeds';
import { meets } from '../hero/meets';
import { RULES } from '../hero/orders';
import type { Player } from '../hero/Player';
import { tip } from '../hero/tip';
import { isAlive, system } from './system';

const { achieve_ShopBuy, achieve_MysteryShopRefresh } = gameProto.enum_def.AchieveEventID;
const LIBRARY = 1;
const GOODS = rowsOf(shops, 'CFG_MysticShop');
/** How many he has with him. */
const SEATS = 9;
/** An advertisement brings something else even when all that is of use lies there. */
const SURPRISES = 3;
/** Whoever taps right after midnight means what lay there before. */
const SURPRISE_MS = 2000;
/** Other wares lie under the finger by the second tap of two quick ones. It isn't meant for them. */
const DOUBLE_TAP_MS = 300;

type Ware = { readonly idx: number; readonly is_buy: boolean };
const waresOf = keep('mystery', () => ({
  day: 0,
  /** How often he was paid for bringing other things. */
  times: 0,
  list: [] as readonly Ware[],
  changedAt: 0,
  paidAt: 0,
}));

function show(player: Player): void {
  const { times, list } = waresOf(player.actor);
  player.send(gameProto.s_send_mystic_shop_1, { lib: LIBRARY, times, list });
}

/** Others than those, in any order: what is of use to the hero, or what isn't yet. */
const draw = (actor: Actor, others: readonly Ware[], isUseful = true): readonly Ware[] =>
  GOODS.filter(({ idx }) => !others.some((one) => one.idx === idx))
    .filter(({ idx }) => meets(actor, mysteryConditions(idx)) === isUseful)
    .map(({ idx }) => ({ idx, luck: Math.random() }))
    .sort((a, b) => a.luck - b.luck)
    .map(({ idx }) => ({ idx, is_buy: false }));

/** Fills the free seats. */
const pack = (actor: Actor, kept: readonly Ware[] = []): readonly Ware[] =>
  [...kept, ...draw(actor, kept)].slice(0, SEATS);

/** He comes each day anew. Whoever gets on in the story finds more with him the same day. */
export function restock(player: Player): void {
  const wares = waresOf(player.actor);
  const isNewDay = wares.day !== openDay();
  const list = pack(player.actor, isNewDay ? [] : wares.list);
  if (!isNewDay && list.length === wares.list.length) return;
  Object.assign(wares, { day: openDay(), list }, isNewDay && { times: 0, changedAt: Date.now() });
  show(player);
}

/** Pays him, except with the second of two quick taps. */
function pay(player: Player, price: Parameters<Player['pay']>[0]): boolean {
  const wares = waresOf(player.actor);
  const isPaid = Date.now() - wares.paidAt >= DOUBLE_TAP_MS && player.pay(price);
  if (isPaid) wares.paidAt = Date.now();
  return isPaid;
}

function explain(player: Player, why: string): void {
  tip(player, why);
  show(player);
}

/** The travelling merchant. */
export const mystery4 = system(
  4,
  MYSTERY_GOODS,
  {
    c_buy_mystic_item_2(player, { idx: place }) {
      restock(player);
      const { actor } = player;
      const wares = waresOf(actor);
      if (Date.now() - wares.changedAt < SURPRISE_MS) return explain(player, '货架刚刚换新，请再看一眼');
      const ware = wares.list[place];
      const goods = GOODS.find(({ idx }) => idx === ware?.idx);
      if (!goods || ware?.is_buy || !pay(player, goods.consumes)) return;
      player.gain(goods.awards);
      wares.list = wares.list.map((one) => (one === ware ? { ...one, is_buy: true } : one));
      count(actor, achieve_ShopBuy);
      show(player);
    },

    c_refresh_mystic_stop_3(player, { is_ad }) {
      restock(player);
      const { actor } = player;
      const wares = waresOf(actor);
      const hasMore = draw(actor, wares.list).length > 0 || wares.list.some(({ is_buy }) => is_buy);
      // Nobody pays for seeing the same again.
      if (!hasMore && !is_ad) return explain(player, '他今天只带了这些');
      const price = RULES.mystic_consume.find(({ vvv }) => vvv > wares.times);
      if (!(is_ad ? useAd(player, RULES.mystic_ad_id) : price && pay(player, [price]))) return;
      wares.list = pack(actor, hasMore ? [] : draw(actor, wares.list, false).slice(0, SURPRISES));
      if (!is_ad) wares.times++;
      count(actor, achieve_MysteryShopRefresh);
      show(player);
    },
  },
  {
    check: isAlive,
    hour: restock,
    enter(player) {
      show(player);
      restock(player);
    },
  },
);
