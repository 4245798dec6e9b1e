import { App } from '../../../../App';
import { CFG_FirstPayGift, CFG_FirstPayGiftAwards } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { NumberUtils } from '../../../utils/NumberUtils';
import { hasBought } from './offers';

// Three gifts for whoever pays for the first time. Each has something for three days.

type Tier = CFG_FirstPayGift;
const DAYS = [0, 1, 2] as const;
const ALL_DAYS = 0b111;

const flagsOf = ({ gift_flag }: Tier): number => App.acModel?.getPropValueAsNumber(gift_flag) ?? 0;
const isBought = (tier: Tier | undefined): boolean => !!tier && hasBought(tier.rmb);

export const hasBuyFirstCharge = (id: number): boolean => isBought(CFG_FirstPayGift.getOrNull(id) ?? undefined);
export const firstChargeIsBuy = (): boolean => CFG_FirstPayGift.getList().some(isBought);

/** Days count from 0, also here. */
export const firstChargeIsGet = (tier: Tier, day: number): boolean =>
  isBought(tier) && NumberUtils.getIdxState(flagsOf(tier), day);

/** Whether it can be fetched now. */
export function isFirstChargeDue(tier: Tier, day: number): boolean {
  const row = CFG_FirstPayGiftAwards.getList().find(({ id, idx }) => id === tier.id && idx === day + 1);
  return isBought(tier) && !!row && !firstChargeIsGet(tier, day) && ConditionStd.checkAllMet(row.condition);
}

export function firstChargeRedPoint(place: number): boolean {
  const tier = CFG_FirstPayGift.getList()[place];
  return !!tier && DAYS.some((day) => isFirstChargeDue(tier, day));
}

const isAllTaken = (tier: Tier | undefined): boolean => !!tier && flagsOf(tier) === ALL_DAYS;
export const firstChargeAllGet = (): boolean => CFG_FirstPayGift.getList().every(isAllTaken);

/** The gift that the button on the main screen shows. */
export function getFirstIcon(): number {
  const tiers = CFG_FirstPayGift.getList();
  const [first, second, third] = tiers.map(isBought);
  const [, isSecondTaken, isThirdTaken] = tiers.map(isAllTaken);
  if (!App.acModel || (!first && !second)) return 0;
  if (first && (!second || (!isSecondTaken && isThirdTaken))) return 1;
  return !third || (first && !isThirdTaken) ? 2 : 0;
}
