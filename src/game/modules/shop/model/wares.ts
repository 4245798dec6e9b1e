import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** The counters at which goods are sold for what the game itself gives. */
export const GENERAL_STORE = 1;
export const GUILD_STORE = 1000;
export const ARENA_STORE = 1001;
export const PET_STORE = 1002;
/** Those of the two carnivals: for their coins, and gifts for diamonds. */
export const LAUNCH_STORE = 1003;
export const LAUNCH_GIFTS = 1004;
export const PHYSICS_STORE = 1005;
export const PHYSICS_GIFTS = 1006;

/** How often the player has bought it in its present day, week or month. */
export const boughtOf = ({ id, idx }: CFG_StoreItem): number =>
  ActorDataStrategyFactory.getDataByIdAndIdx(ADT_StoreBuyRecord, id, idx)?.val ?? 0;

/** How often it can still be bought; without end where nothing limits it. */
export const leftOf = (ware: CFG_StoreItem): number =>
  ware.limit_cnt > 0 ? ware.limit_cnt - boughtOf(ware) : Number.POSITIVE_INFINITY;

/** With `showTip` the player hears why not. */
export function canBuy(ware: CFG_StoreItem, showTip = false): boolean {
  if (leftOf(ware) > 0) return ConditionStd.checkAllMet(ware.buy_condition, showTip);
  if (showTip) App.showTip('剩余购买数量不足');
  return false;
}

/** All that a store has. What is sold out comes last, after what can't be bought yet. */
export function stockOf(store: number): CFG_StoreItem[] {
  const order = (ware: CFG_StoreItem): number =>
    leftOf(ware) <= 0 ? 2 : ConditionStd.checkAllMet(ware.buy_condition) ? 0 : 1;
  return CFG_StoreItem.getList()
    .filter(({ id }) => id === store)
    .sort((a, b) => order(a) - order(b) || a.sort - b.sort);
}
/** What of it is for somebody like him. */
export const waresOf = (store: number): CFG_StoreItem[] =>
  stockOf(store).filter(({ show_condition }) => ConditionStd.checkAllMet(show_condition));

const isFree = ({ price, buy_condition }: CFG_StoreItem): boolean =>
  !price[0]?.count && ConditionStd.checkAllMet(buy_condition);

/** Whether a store has something for nothing. What is there without end is no news. */
export function getItemShopRedPoint(store: number): boolean {
  const ware = stockOf(store).find((one) => isFree(one) && !one.ad_id);
  return !!ware && Number.isFinite(leftOf(ware)) && leftOf(ware) > 0;
}

/** The same among the gifts for diamonds, where it may be any of them. */
export const hasDiamondGiftRedPoint = (store: number): boolean =>
  CFG_StoreItem.getList().some((ware) => ware.id === store && !ware.price[0]?.count && ware.limit_cnt > boughtOf(ware));
