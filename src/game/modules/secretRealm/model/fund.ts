/*
 * Works out how each share of the fund stands for the player. A share's state joins three things:
 * how many steps of its fund are taken, whether that fund is bought, and whether the row's own
 * conditions are met. Nothing is kept here, so each call reads them anew.
 */
import { CFG_AbyssFund, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_AbyssFundAwardsEx } from '../../../../config/newCfg/abyss/CFG_AbyssFundAwardsEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ownNumber } from '../../../../manager/ownNumber';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { RewardState } from '../../commonComp/rewards/rewardState';
import { hasBought } from '../../shop/model/offers';

/** What a floor gives, by lane: the first one is free. */
export type FundStep = readonly CFG_AbyssFundAwardsEx[];
export const fundSteps = (): readonly FundStep[] => CFG_AbyssFundAwardsEx.getlistByIdx();

export const takenIn = (fund: number): number => ownNumber(CFG_AbyssFund.getOrNull(fund)?.gift_flag ?? 0);
/** Shares that can be bought. */
export const paidFunds = (): readonly CFG_AbyssFund[] => CFG_AbyssFund.getList().filter(({ rmb }) => rmb);
/**
 * Without a price, or without a config row, a fund counts as owned, so its shares are never
 * locked.
 */
export function isFundOwn(fund: number): boolean {
  const { rmb = 0 } = CFG_AbyssFund.getOrNull(fund) ?? {};
  return !rmb || hasBought(rmb);
}

export const isReached = ([row]: FundStep): boolean => ConditionStd.checkAllMet(row?.condition);
/**
 * Named after the value of the first lane's first condition; empty if no such level is found.
 */
export const floorNameOf = ([row]: FundStep): string =>
  CFG_WonderlandLevel.getOrNull(row?.condition[0]?.value ?? 0)?.id_name ?? '';

/** `place` counts the steps from 0. */
export function shareState({ id, condition }: CFG_AbyssFundAwardsEx, place: number): RewardState {
  // A count against a place from 0: with 3 taken, places 0 to 2 are taken and place 3 goes on to
  // the checks below.
  if (takenIn(id) > place) return 'taken';
  if (!isFundOwn(id)) return 'locked';
  return ConditionStd.checkAllMet(condition) ? 'due' : 'later';
}

/** All of it at once. */
export const fetchShares = (): void => Misc15.sendGetDeepFundAward();
