import { gameProto } from '#proto';
import { mysteryConditions, shops } from '../../tables/town/shops';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../door/opening';
import { useAd } from '../hero/ads';
import { meets } from '../hero/meets';
import { RULES } from '../hero/orders';
import type { Player } from '../hero/Player';
import { tip } from '../hero/tip';
import { rowsOf } from '../world/rowsOf';
import { count } from './deeds';
import { isAlive, system } from './system';

const { achieve_ShopBuy, achieve_MysteryShopRefresh } = gameProto.enum_def.AchieveEventID;
const LIBRARY = 1;
const GOODS = rowsOf(shops, 'CFG_MysticShop');
/** How many he has with him. */
const SEATS = 9;
/** Whoever taps right after midnight means what lay there before. */
const SURPRISE_MS = 2000;

type Ware = { readonly idx: number; readonly is_buy: boolean };
const waresOf = keep('mystery', () => ({
  day: 0,
  /** How often he was paid for bringing other things. */
  times: 0,
  list: [] as readonly Ware[],
  changedAt: 0,
}));

function show(player: Player): void {
  const { times, list } = waresOf(player.actor);
  player.send(gameProto.s_send_mystic_shop_1, { lib: LIBRARY, times, list });
}

/** Fills the free seats with what is of use to the hero. */
function pack(actor: Actor, kept: readonly Ware[] = []): readonly Ware[] {
  const useful = GOODS.filter(
    ({ idx }) => !kept.some((one) => one.idx === idx) && meets(actor, mysteryConditions(idx)),
  );
  const drawn = useful.map(({ idx }) => ({ idx, luck: Math.random() })).sort((a, b) => a.luck - b.luck);
  return [...kept, ...drawn.map(({ idx }) => ({ idx, is_buy: false }))].slice(0, SEATS);
}

/** He comes each day anew. Whoever gets on in the story finds more with him the same day. */
export function restock(player: Player): void {
  const wares = waresOf(player.actor);
  const isNewDay = wares.day !== openDay();
  const list = pack(player.actor, isNewDay ? [] : wares.list);
  if (!isNewDay && list.length === wares.list.length) return;
  Object.assign(wares, { day: openDay(), list }, isNewDay && { times: 0, changedAt: Date.now() });
  show(player);
}

/** The travelling merchant. */
export const mystery4 = system(
  4,
  {
    c_buy_mystic_item_2(player, { idx: place }) {
      restock(player);
      const { actor } = player;
      const wares = waresOf(actor);
      if (Date.now() - wares.changedAt < SURPRISE_MS) return tip(player, '货架刚刚换新，请再看一眼');
      const ware = wares.list[place];
      const goods = GOODS.find(({ idx }) => idx === ware?.idx);
      if (!goods || ware?.is_buy || !player.pay(goods.consumes)) return;
      player.gain(goods.awards);
      wares.list = wares.list.map((one) => (one === ware ? { ...one, is_buy: true } : one));
      count(actor, achieve_ShopBuy);
      show(player);
    },

    c_refresh_mystic_stop_3(player, { is_ad }) {
      restock(player);
      const { actor } = player;
      const wares = waresOf(actor);
      const price = RULES.mystic_consume.find(({ vvv }) => vvv > wares.times);
      if (!(is_ad ? useAd(player, RULES.mystic_ad_id) : price && player.pay([price]))) return;
      wares.list = pack(actor);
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
