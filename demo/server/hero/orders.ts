import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf, rulesIn } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import { some } from '../../tables/words';
import { type Actor, keep, save } from '../accounts/Accounts';
import { serverSeconds, today } from '../clock';
import { propertyOf } from './body';
import { count } from './deeds';
import { ALWAYS } from './functions';
import { gain, pay } from './goods';
import { isPast, meets } from './meets';
import { change, playerOf, tell } from './presence';
import { renewPrivileges } from './privilege';
import { rowOf, setRow } from './records';
import { tellEnd, tellOver } from './tip';

type Offer = RowOf<'CFG_StoreRmbItem'>;
const { ADT_RmbBuyRecord, ADT_RmbRebateRecord } = gameProto.enum_def.ActorDataType;
const { achieve_DailyRecharge } = gameProto.enum_def.AchieveEventID;

const OFFERS = new Map(rowsOf(shops, 'CFG_StoreRmbItem').map((offer) => [offer.id, offer]));
export const RULES = rulesIn(shops, 'CFG_StoreBase');
/** A card for a month, the first week's lower row: what a kind brings besides its things. */
const MONTH_CARD = 1;
const FIRST_WEEK = 3;
const CARDS = rowsOf(shops, 'CFG_MonthCard');
const LAST_CLAIMS = [Prop.LastGetMonthCardRewardTime, Prop.LastForeverCardRewardTime];

/** The function behind each page of offers. */
const PAGES: Readonly<Partial<Record<number, FuncId>>> = {
  0: FuncId.Shop,
  1: FuncId.MonthlyCard,
  2: FuncId.FirstRecharge,
  3: FuncId.SevenDayLogin,
  4: FuncId.AbyssFund,
  7: FuncId.OpenDayBuyGift,
  8: FuncId.Mount,
  10: FuncId.OpenServerCarnival,
  11: FuncId.PhysicsActivity,
  12: FuncId.SoulActivity,
  13: FuncId.DailySeckillGift,
  14: FuncId.CycleAct,
};
export const pageOf = (offer: number): number => PAGES[OFFERS.get(offer)?.subType ?? 0] ?? ALWAYS;

export const priceOf = (offer: number): number | undefined => OFFERS.get(offer)?.rmb;

/** Numbers under which a channel has sold something here. */
const ordersOf = keep('orders', () => ({ delivered: new Set<string>(), lastDay: 0, isGreeted: false }));
/** Everybody can find out what vouchers are. */
const GREETING = some(Prop.GoldMoney, 30);
export function greet(actor: Actor): void {
  const orders = ordersOf(actor);
  if (!orders.isGreeted) gain(actor, [GREETING]);
  orders.isGreeted = true;
}

export const boughtTimes = (actor: Actor, offer: number): number => rowOf(actor, ADT_RmbBuyRecord, offer)?.val ?? 0;
export const hasOffer = (actor: Actor, offer: number): boolean => !!rowOf(actor, ADT_RmbBuyRecord, offer);

/** All six of a day at once are for whoever has none of them. A card is sold anew when it has run out. */
function isForSale(actor: Actor, { id, type, limit, show_limit }: Offer): boolean {
  if (boughtTimes(actor, id) >= limit || !meets(actor, show_limit)) return false;
  if (id === RULES.seckill_once) return !RULES.seckill_rmb.some((single) => boughtTimes(actor, single));
  return type !== MONTH_CARD || !hasOffer(actor, id);
}

/** What is counted by the day begins anew before a sale, so that nothing paid right after midnight is yesterday's. */
export const dayBreaks: ((actor: Actor) => void)[] = [];

/** What he may buy now, and for how much. */
function offerFor(actor: Actor, id: number): Offer | null {
  for (const begin of dayBreaks) begin(actor);
  const offer = OFFERS.get(id);
  return offer && isForSale(actor, offer) ? offer : null;
}

/** The same for whoever asks himself: he hears that it is over. */
function ask(actor: Actor, id: number): Offer | null {
  const player = playerOf(actor);
  if (player && isPast(OFFERS.get(id)?.show_limit ?? [])) tellOver(player);
  return offerFor(actor, id);
}

/** Somebody tries out what it is like to pay. Only servers for tests listen to him. */
export function grant(actor: Actor, id: number): void {
  const offer = ask(actor, id);
  if (offer?.rmb) deliver(actor, id);
}

/** The free ones among the offers. */
export function takeFree(actor: Actor, id: number): void {
  const offer = ask(actor, id);
  if (offer && !offer.rmb) deliver(actor, id);
}

export function payWithVouchers(actor: Actor, id: number): void {
  const offer = ask(actor, id);
  if (offer?.rmb && pay(actor, [some(Prop.GoldMoney, offer.rmb)])) deliver(actor, id);
}

/**
 * Gives what was paid for, whoever took the money. It is written down at once, together with its price. Channels tell of a
 * sale under its number until they hear that it has arrived: it is delivered once. What can't be had any more, because it
 * was paid for twice, comes as vouchers.
 */
export function deliver(actor: Actor, id: number, number?: string): void {
  const offer = OFFERS.get(id);
  const { delivered } = ordersOf(actor);
  if (!offer || (number && delivered.has(number))) return;
  if (number) delivered.add(number);
  if (offerFor(actor, id)) hand(actor, offer);
  else giveVouchers(actor, offer.rmb);
  save(actor);
}

/** For what can't be had any more. */
export function giveVouchers(actor: Actor, yuan: number): void {
  gain(actor, [some(Prop.GoldMoney, yuan)]);
  const player = playerOf(actor);
  if (player) tellEnd(player, `这份礼包已经买不到了，付的${yuan}元换成了代金券，下次付款先用它`);
}

/** They hear of each offer that somebody gets. Some bring its things themselves. */
export const sellers: ((actor: Actor, offer: number) => void)[] = [];

function hand(actor: Actor, { id, type, rmb, award, rebate, rebate_times }: Offer): void {
  const rebates = rowOf(actor, ADT_RmbRebateRecord, id)?.val ?? 0;
  const awards = rebates < rebate_times ? [...award, ...rebate] : award;
  if (rebates < rebate_times) setRow(actor, ADT_RmbRebateRecord, id, 0, { val: rebates + 1 });
  gain(actor, awards);
  countMoney(actor, rmb);
  if (type === FIRST_WEEK) change(actor, { [Prop.sevenDayChargeFlag]: 1 });
  const card = CARDS.findIndex(({ recharge_id }) => recharge_id === id);
  if (card >= 0) change(actor, { [LAST_CLAIMS[card]!]: 0 });
  for (const part of id === RULES.seckill_once ? RULES.seckill_rmb : []) note(actor, part);
  note(actor, id);
  renewPrivileges(actor);
  for (const sell of sellers) sell(actor, id);
  if (awards.length) tell(actor, gameProto.s_common_show_awards_7, { awards });
}

const note = (actor: Actor, id: number): void =>
  setRow(actor, ADT_RmbBuyRecord, id, 0, { lv: serverSeconds(), val: boughtTimes(actor, id) + 1 });

/** Many things ask how much somebody has paid: today, on how many days, in all. */
export function countMoney(actor: Actor, yuan: number): void {
  if (!yuan) return;
  const orders = ordersOf(actor);
  const isFirstToday = orders.lastDay !== today();
  orders.lastDay = today();
  const more = (property: Prop, by: number) => ({ [property]: propertyOf(actor, property) + by });
  change(actor, {
    ...more(Prop.DailyTotalRecharge, yuan),
    ...more(Prop.AllRechargeCount, yuan),
    ...more(Prop.RechargeTimes, 1),
    ...more(Prop.RechargeDays, isFirstToday ? 1 : 0),
    [Prop.RechargeTick]: serverSeconds(),
  });
  count(actor, achieve_DailyRecharge, null, yuan);
}
