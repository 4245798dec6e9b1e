import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { Store } from '../../../../manager/settings/Store';
import { hasBuyFirstCharge } from './firstRecharge';
import { hasMonthCardAct, MONTH_CARDS } from './monthCards';
import { hasBuyOpenDayBuyGift } from './openDayGifts';
import { getActiveSponsorCount } from './sponsors';

/** Whether a page after the login may show again. It notes here until when it stays silent. */
export function shouldShowBox(key: string): boolean {
  const until = Store.getItem(`${AppConfig.openId}${AppConfig.serverID}${key}`);
  return until === '' || App.TimeManager.serverTimeMs > Number(until);
}

/** Of each page: its function, what silences it, and whether the player still lacks what it offers. */
const PAGES = [
  {
    func: FuncId.FirstRecharge,
    key: () => `FirstCharge_todayshow_time${Number(hasBuyFirstCharge(1))}`,
    isWanted: () => !hasBuyFirstCharge(1) || !hasBuyFirstCharge(2),
  },
  {
    func: FuncId.MonthlyCard,
    key: () => 'MonthCard_todayshow_time',
    isWanted: () => !MONTH_CARDS.some(hasMonthCardAct),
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

/** Whether there is a page of offers to show after the login. */
export const hasPop = (): boolean =>
  !!App.acModel &&
  PAGES.some(({ func, key, isWanted }) => CFGFunction.canOpen(func, false) && isWanted() && shouldShowBox(key()));
