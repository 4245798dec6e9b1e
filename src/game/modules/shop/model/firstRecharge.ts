import { App } from '../../../../App';
import { CFG_FirstPayGift, CFG_FirstPayGiftAwards } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ownNumber } from '../../../../manager/ownNumber';
import { NumberUtils } from '../../../utils/NumberUtils';
import { hasBought } from './offers';

// Three gifts for whoever pays for the first time. Each has something for three days.

type Tier = CFG_FirstPayGift;
const DAYS = [0, 1, 2] as const;
const ALL_DAYS = 0b111;

const flagsOf = ({ gift_flag }: Tier): number => ownNumber(gift_flag);
const isBought = (tier: Tier | undefined): boolean => !!tier && hasBought(tier.rmb);

export const hasBuyFirstCharge = (id: number): boolean => isBought(CFG_FirstPayGift.getOrNull(id) ?? undefined);
export const firstChargeIsBuy = (): boolean => CFG_FirstPayGift.getList().some(isBought);

/** Days count from 0, also here. */
export const firstChargeIsGet = (tier: Tier, day: number): boolean =>
  isBought(tier) && NumberUtils.getIdxState(flagsOf(tier), day);

/** What he gets for it on each day. */
export const firstChargeDays = (tier: Tier): CFG_FirstPayGiftAwards[] =>
  CFG_FirstPayGiftAwards.getList().filter(({ id }) => id === tier.id);

/** Whether it can be fetched now. */
export function isFirstChargeDue(tier: Tier, day: number): boolean {
  const row = firstChargeDays(tier)[day];
  return isBought(tier) && !!row && !firstChargeIsGet(tier, day) && ConditionStd.checkAllMet(row.condition);
}

export function firstChargeRedPoint(place: number): boolean {
  const tier = CFG_FirstPayGift.getList()[place];
  return !!tier && DAYS.some((day) => isFirstChargeDue(tier, day));
}

const isAllTaken = (tier: Tier | undefined): boolean => !!tier && flagsOf(tier) === ALL_DAYS;
export const firstChargeAllGet = (): boolean => CFG_FirstPayGift.getList().every(isAllTaken);

/** Which gifts the window shows, by their places: one after the other can be bought, and what was fetched goes. */
export function offeredFirstCharges(): number[] {
  const isOffered = (tier: Tier): boolean =>
    !isAllTaken(tier) &&
    (hasBought(tier.rmb - 1) || (!!tier.open_cond.length && ConditionStd.checkAllMet(tier.open_cond)));
  const places = CFG_FirstPayGift.getList().flatMap((tier, place) => (isOffered(tier) ? [place] : []));
  return places.length ? places : [0];
}

/** The first day whose gift he hasn't fetched. */
export const firstDayOf = (tier: Tier): number =>
  Math.max(
    0,
    DAYS.findIndex((day) => !firstChargeIsGet(tier, day)),
  );

/** Where the window opens: at what was paid for, or at what comes next. */
export function firstChargeToShow(wanted = 0): number {
  const offered = offeredFirstCharges();
  const owed = CFG_FirstPayGift.getList().findIndex(
    (tier) => isBought(tier) && !firstChargeIsGet(tier, DAYS.length - 1),
  );
  const place = wanted || (owed < 0 ? offered[0]! : owed);
  return offered.includes(place) ? place : offered[0]!;
}

/** The gift that the button on the main screen shows. */
export function getFirstIcon(): number {
  const tiers = CFG_FirstPayGift.getList();
  const [first, second, third] = tiers.map(isBought);
  const [, isSecondTaken, isThirdTaken] = tiers.map(isAllTaken);
  if (!App.acModel || (!first && !second)) return 0;
  if (first && (!second || (!isSecondTaken && isThirdTaken))) return 1;
  return !third || (first && !isThirdTaken) ? 2 : 0;
}
