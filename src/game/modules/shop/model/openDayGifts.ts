/*
 * Sorts the gifts of the opening days into those for sale, those paid for and waiting, and those
 * fetched, and answers for their tabs, dots and marks. Purchases come from the offer records,
 * fetched gifts from bits in a property of the hero, and looked-at gifts from settings kept by the
 * server. The exported checks mostly pass a test for one gift to a shared search over the table.
 */
import { App } from '../../../../App';
import { CFG_OpenDayBuyGift } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ownNumber } from '../../../../manager/ownNumber';
import { Store } from '../../../../manager/settings/Store';
import { NumberUtils } from '../../../utils/NumberUtils';
import { hasBought } from './offers';

// Gifts of the opening days. `type` is their tab.

type Gift = CFG_OpenDayBuyGift;

/**
 * Ids count from 1 and bits from 0: gift 1 has bit 0.
 */
const isOpenDayGiftTaken = ({ id }: Gift): boolean =>
  NumberUtils.getIdxState(ownNumber(Prop.OpenDayBuyGiftFlag), id - 1);
const isDue = (gift: Gift): boolean => hasBought(gift.rmb) && !isOpenDayGiftTaken(gift);
const isOffered = ({ condition }: Gift): boolean => ConditionStd.checkAllMet(condition);
/** Until the player has opened its tab. */
const isNew = (gift: Gift): boolean =>
  !Store.getItemServer(Store.DIRECT_PURCHASE_AWARD_NEW_BEGIN + gift.id - 1) && isOffered(gift);

/**
 * False as long as there is no hero. Without a tab it searches all of them.
 */
const some = (test: (gift: Gift) => boolean, tab?: number): boolean =>
  !!App.acModel && CFG_OpenDayBuyGift.getList().some((gift) => (tab === undefined || gift.type === tab) && test(gift));

type OpenDayState = 'due' | 'sale' | 'taken';
/**
 * The place in this list is the rank for sorting, so moving an entry reorders the tabs' lists.
 */
const ORDER: readonly OpenDayState[] = ['due', 'sale', 'taken'];
export const openDayState = (gift: Gift): OpenDayState =>
  isOpenDayGiftTaken(gift) ? 'taken' : hasBought(gift.rmb) ? 'due' : 'sale';

/** What a tab lists: what waits for him first, what he has fetched last. */
export const openDayGiftsOf = (tab: number): Gift[] =>
  CFG_OpenDayBuyGift.getList()
    .filter((gift) => gift.type === tab && isOffered(gift))
    .sort((a, b) => ORDER.indexOf(openDayState(a)) - ORDER.indexOf(openDayState(b)) || a.id - b.id);

/** He has looked at it, for good. */
export function markOpenDayGiftSeen(gift: Gift): void {
  const key = Store.DIRECT_PURCHASE_AWARD_NEW_BEGIN + gift.id - 1;
  // Looking again writes nothing and sends no event.
  if (Store.getItemServer(key)) return;
  // Stored before the event goes out, so that whoever listens already finds the gift seen.
  Store.setItemServer(key, 1);
  App.EventManager.emitEvent(GameEvent.OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH);
}

export const hasBuyOpenDayBuyGift = (): boolean => some(({ rmb }) => hasBought(rmb));
/**
 * Asks for the hero itself: without one, the search finds nothing, and its negation would claim
 * that everything is fetched.
 */
export const isOpenDayBuyGiftAllGet = (): boolean => !!App.acModel && !some((gift) => !isOpenDayGiftTaken(gift));
export const hasDirectPurchaseAwardRedDot = (tab: number): boolean => some(isDue, tab);
export const isDirectPurchaseAwardTabShow = (tab: number): boolean =>
  some((gift) => isOffered(gift) && !isOpenDayGiftTaken(gift), tab);
export const hasDirectPurchaseAwardNewSmallRedDot = (gift: Gift): boolean => !!App.acModel && isNew(gift);
export const hasDirectPurchaseAwardNewRedDot = (tab: number): boolean => some(isNew, tab);
export const hasOpenDayBuyGiftNewFlag = (): boolean => some(isNew);
