/*
 * Derives the state of a month card from its purchase record, its row in the table and the time of
 * its last claim. Windows and the red dot both go through getMonthCardInfo, so they agree on what
 * is due.
 */
import { App } from '../../../../App';
import { CFG_MonthCard } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { boughtAt, hasBought } from './offers';

/** The numbers of the rows, too. */
export enum EMonthCardType {
  MonthCard = 1,
  MonthCardForever = 2,
}
/** As they stand side by side. */
export const MONTH_CARDS = [EMonthCardType.MonthCard, EMonthCardType.MonthCardForever] as const;

const LAST_CLAIMS = {
  [EMonthCardType.MonthCard]: Prop.LastGetMonthCardRewardTime,
  [EMonthCardType.MonthCardForever]: Prop.LastForeverCardRewardTime,
} as const;

export interface MonthCardInfo {
  readonly isBuy: boolean;
  /** Whole days until the card ends. The one for ever has none. */
  readonly expireTime: number;
  /** What can be fetched now: that of today, and what comes once. */
  readonly dailyReward: boolean;
  readonly onceReward: boolean;
}
/**
 * Shared by all cards that aren't held, so nobody may write to it.
 */
const NONE: MonthCardInfo = { isBuy: false, expireTime: 0, dailyReward: false, onceReward: false };

export function getMonthCardInfo(card: EMonthCardType): MonthCardInfo {
  const row = CFG_MonthCard.getOrNull(card);
  if (!App.acModel || !row || !hasBought(row.recharge_id)) return NONE;
  const { TimeManager: time } = App;
  const now = time.getCurServerMS();
  // One time serves both rewards: while it is 0, both are due. The first claim ends the single one
  // for good, and the daily one returns on another day.
  const claimed = App.acModel.getPropValueAsNumber(LAST_CLAIMS[card]);
  // A card of 30 days bought 10 days ago has 20 left. A row with 0 days reports 0 as well, so
  // isBuy, not expireTime, tells whether a card is held.
  const end = time.addDays(time.getDateTimeMS(boughtAt(row.recharge_id)), row.days);
  return {
    isBuy: true,
    expireTime: row.days && end > now ? time.getDiffDay(now, end) : 0,
    dailyReward: !claimed || !time.isSameDay(time.getDateTimeMS(claimed), now),
    onceReward: !claimed,
  };
}

export const hasMonthCardAct = (card: EMonthCardType): boolean => getMonthCardInfo(card).isBuy;

export const hasMonthCardRedDot = (): boolean =>
  CFGFunction.canOpen(FuncId.MonthlyCard, false) &&
  MONTH_CARDS.map(getMonthCardInfo).some(({ dailyReward, onceReward }) => dailyReward || onceReward);
