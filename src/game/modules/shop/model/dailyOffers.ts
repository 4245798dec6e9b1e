/*
 * Picks the recharge tiers and the set of gifts that belong to the server's current day, and tells
 * how far the player is with them. Both choices use one rotation by opening day, so the sets come
 * round again. States are worked out anew on each call from the tables and the hero's model, and
 * the two checks for red dots rest on the same functions for single rows.
 */
import { App } from '../../../../App';
import { CFG_DailyTotalRecharge, CFG_SeckillGift, CFG_StoreBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { NumberUtils } from '../../../utils/NumberUtils';

// What changes with the days of the server.

/** Which of so many takes its turn today. */
const turn = (length: number): number => (App.TimeManager.getOpenDay() - 1) % length;

// What today's payments bring

export enum RechargeTier {
  Free = 1,
  Paid = 2,
}

/** Those of today. The first one is free. */
export function rechargeTiers(): readonly CFG_DailyTotalRecharge[] {
  const days = Object.keys(CFG_DailyTotalRecharge.getOrign() ?? {});
  // Day 1 takes place 0; with 7 groups, day 8 gives 7 % 7 = 0, the first again. Without groups the
  // remainder would be NaN, hence the test of the length.
  return days.length ? CFG_DailyTotalRecharge.getGroup(days[turn(days.length)]!) : [];
}

/**
 * Rows count from 1 and bits from 0: index 3 reads bit 2.
 */
export const isTierTaken = ({ index }: CFG_DailyTotalRecharge): boolean =>
  NumberUtils.getIdxState(App.acModel?.dailyTotalRechargeStatus ?? 0, index - 1);
export const isTierDue = (tier: CFG_DailyTotalRecharge): boolean =>
  tier.type === RechargeTier.Paid && tier.total_rmb <= (App.acModel?.dailyTotalRecharge ?? 0) && !isTierTaken(tier);

export const updateDailyRechargeRed = (): boolean =>
  !!App.acModel && CFGFunction.canOpen(FuncId.DailyTotalRecharge, false) && rechargeTiers().some(isTierDue);

// Six gifts, and one for whoever has all of them

export function getDailySeckillGiftId(): number {
  const { seckill_openserver: sets } = CFG_StoreBase.getConstants();
  return sets[turn(sets.length)] ?? 0;
}
export const dailyGifts = (): readonly CFG_SeckillGift[] => CFG_SeckillGift.getGroup(getDailySeckillGiftId());

export type DailyGiftState = 'sale' | 'due' | 'taken';
export function dailyGiftState({ idx, condition }: CFG_SeckillGift): DailyGiftState {
  // Asked first, because a met condition alone can't tell a fetched gift from a waiting one.
  if (App.acModel?.dailySeckillGiftStatus(idx)) return 'taken';
  return ConditionStd.checkAllMet(condition) ? 'due' : 'sale';
}

export const hasDailySeckillGiftRedPoint = (): boolean =>
  !!App.acModel && dailyGifts().some((gift) => dailyGiftState(gift) === 'due');
