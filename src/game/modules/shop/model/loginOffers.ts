import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { Store } from '../../../../manager/settings/Store';
import { hasBuyFirstCharge } from './firstRecharge';
import { hasMonthCardAct, MONTH_CARDS } from './monthCards';
import { hasBuyOpenDayBuyGift } from './openDayGifts';
import { getActiveSponsorCount } from './sponsors';

const recordOf = (key: string): string => `${AppConfig.openId}${AppConfig.serverID}${key}`;

/** Whether something that shows by itself may show again. It notes here until when it stays silent. */
export function shouldShowBox(key: string): boolean {
  const until = Store.getItem(recordOf(key));
  return until === '' || App.TimeManager.serverTimeMs > Number(until);
}
/** Until tomorrow, or no longer. */
export const silenceBox = (key: string, isSilent = true): void =>
  Store.setItem(recordOf(key), isSilent ? App.TimeManager.tomorrowZeroSecond : 0);

export interface LoginPage {
  readonly func: FuncId;
  /** What silences it. */
  readonly key: () => string;
  /** Whether the player still lacks something that it offers. */
  readonly isWanted: () => boolean;
  /** Whether that is reason enough to open the window; without it, the same. */
  readonly isCalledFor?: () => boolean;
  /** For the window that it leads to. */
  readonly numbers?: () => readonly number[];
}

/** In their order. */
export const LOGIN_PAGES: readonly LoginPage[] = [
  {
    func: FuncId.FirstRecharge,
    key: () => `FirstCharge_todayshow_time${Number(hasBuyFirstCharge(1))}`,
    isWanted: () => !hasBuyFirstCharge(1) || !hasBuyFirstCharge(2),
    numbers: () => [Number(hasBuyFirstCharge(1))],
  },
  {
    func: FuncId.MonthlyCard,
    key: () => 'MonthCard_todayshow_time',
    isWanted: () => !MONTH_CARDS.every(hasMonthCardAct),
    isCalledFor: () => !MONTH_CARDS.some(hasMonthCardAct),
  },
  {
    func: FuncId.PrivilegePlan,
    key: () => 'Privilege_todayshow_time',
    isWanted: () => !getActiveSponsorCount(),
  },
  {
    func: FuncId.OpenDayBuyGift,
    key: () => 'DirectPurchase_todayshow_time',
    isWanted: () => !hasBuyOpenDayBuyGift(),
  },
];

export const isPageDue = ({ func, key, isWanted }: LoginPage): boolean =>
  CFGFunction.canOpen(func, false) && isWanted() && shouldShowBox(key());

/** Whether there is a page of offers to show after the login. */
export const hasPop = (): boolean =>
  !!App.acModel && LOGIN_PAGES.some((page) => (page.isCalledFor ?? page.isWanted)() && isPageDue(page));
