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

/** What a store shows him. What is sold out comes last, after what can't be bought yet. */
export function waresOf(store: number): CFG_StoreItem[] {
  const order = (ware: CFG_StoreItem): number =>
    leftOf(ware) <= 0 ? 2 : ConditionStd.checkAllMet(ware.buy_condition) ? 0 : 1;
  return CFG_StoreItem.getList()
    .filter(({ id, show_condition }) => id === store && ConditionStd.checkAllMet(show_condition))
    .sort((a, b) => order(a) - order(b) || a.sort - b.sort);
}
