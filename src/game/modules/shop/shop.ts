/*
 * Connects the shop's rules to the rest of the game through one table of managers, messages,
 * conditions, buttons and red dots. The table holds functions rather than results, so each answer
 * is worked out from the player's present state when it is asked for. A dot names its parent, its
 * test and the events that concern it; a test that begins to read another value needs that value's
 * event in its list too. Some parents, such as PET_SHOP_ENTRANCE, OPEN_SERVER_RED and
 * PHYSICS_CARNIVAL_MAIN, aren't declared as groups here, so their names must agree with those used
 * elsewhere.
 */
import { gameProto } from '#proto';
import { CFG_FirstPayGift, CFG_GrowUpFund, CFG_SevenDayLogin } from '../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { data, dot, group, idAt, ifOpen, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { hasDailySeckillGiftRedPoint, updateDailyRechargeRed } from './model/dailyOffers';
import { firstChargeAllGet, firstChargeIsBuy, firstChargeRedPoint, getFirstIcon } from './model/firstRecharge';
import { canGetInvestAward, hasAbyssFundRedDot } from './model/funds';
import { hasMonthCardRedDot } from './model/monthCards';
import { getRmbBuyCount, hasDirectBuyRedPoint, OfferKind } from './model/offers';
import { hasDirectPurchaseAwardRedDot, hasOpenDayBuyGiftNewFlag, isOpenDayBuyGiftAllGet } from './model/openDayGifts';
import { hasQuestionnaire } from './model/questionnaires';
import { ShopMgr } from './model/ShopMgr';
import { sevenDayLoginAllGet, sevenDayLoginRedPoint } from './model/sevenDays';
import { getActiveSponsorCount, hasSponsorRedPoint, isSponsorActive } from './model/sponsors';
import { getItemShopRedPoint, hasDiamondGiftRedPoint, LAUNCH_GIFTS, PET_STORE, PHYSICS_GIFTS } from './model/wares';

/**
 * Merges into the interface that the module already has, and exists for the type checker alone:
 * the manager itself is supplied under the same name in `managers` below. The path must lead to
 * the module that declares Neighbours.
 */
declare module '../../../neighbours' {
  interface Neighbours {
    ShopMgr: {
      /** Which surveys the player has answered, kept until the game was entered. */
      questionData: number;
      /** Whether there is a page of offers to show after the login. */
      hasFaceOffer(): boolean;
    };
  }
}

/** Each gift of the first purchase has a picture, from this number. */
const FIRST_PICTURE = 19;
const { ActorCondition } = gameProto.enum_def;
/**
 * The dots listen to the kind of record that their tests read: what is paid in money counts under
 * the first, goods from the stores under the second. So the gifts for diamonds on page 3 of a
 * carnival follow ADT_StoreBuyRecord, and the offers on its page 4 follow ADT_RmbBuyRecord.
 */
const { ADT_RmbBuyRecord, ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** What the game sells, and what it gives to those who come back or buy. Nothing shows a dot because it can be bought. */
export const shop = {
  managers: { ShopMgr: () => ShopMgr.instance },
  receives: {
    // The instance is looked up when the message arrives, so building this table doesn't ask for
    // the manager yet. The other entries that use it wait in the same way.
    Store4: () => ({ s_send_mystic_shop_1: (message) => ShopMgr.instance.initMysticShopData(message) }),
  },
  conditions: {
    met: {
      [ActorCondition.emAC_FirstRecharge]: firstChargeIsBuy,
      // Here `value` is the id of an offer. It asks for the count, not just for a record as
      // hasBought does: a record with a count of 0 wouldn't meet it.
      [ActorCondition.emAC_RmbLimitIsBuy]: ({ value }) => getRmbBuyCount(value) > 0,
      // Passed on as it is, so it counts from 0: a value of 0 means the card with id 1, whereas
      // the functions for sponsors subtract 1 from the id first.
      [ActorCondition.emAC_AponsorAct]: ({ value }) => isSponsorActive(value),
      // At least so many: a value of 2 is met by two active cards and also by three.
      [ActorCondition.emAC_ActiveSponsorCount]: ({ value }) => getActiveSponsorCount() >= value,
    },
    hidden: {
      [FuncId.FirstRecharge]: firstChargeAllGet,
      [FuncId.SevenDayLogin]: sevenDayLoginAllGet,
      [FuncId.BrilliantSevenDayLogin]: sevenDayLoginAllGet,
      [FuncId.OpenDayBuyGift]: isOpenDayBuyGiftAllGet,
      // Turned round, because this table asks when to hide. The entry goes once both surveys are
      // answered, but also while no unanswered one meets its condition or the function isn't open
      // yet.
      [FuncId.Questionnaire]: () => !hasQuestionnaire(),
    },
  },
  buttons: {
    [FuncId.FirstRecharge]: {
      // getFirstIcon gives 0, 1 or 2, which leads to 019, 020 or 021. With the first gift bought
      // and the second not, it gives 1, so 19 + 1 = 20 is padded to icon_zjm_020. The choice
      // depends on purchases and on which gifts are fully fetched, which is why the events below
      // cover both.
      icon: () => `icon_zjm_${String(FIRST_PICTURE + getFirstIcon()).padStart(3, '0')}`,
      updateEvents: ['GIFTBAG_DATA_CHANGE', ...props('FirstRechargeFlag1', 'FirstRechargeFlag2', 'FirstRechargeFlag3')],
    },
    [FuncId.OpenDayBuyGift]: {
      isNew: hasOpenDayBuyGiftNewFlag,
      updateEvents: [
        'OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH',
        'GIFTBAG_DATA_CHANGE',
        'CROSS_DAY',
        'ITEM_CHANGE', // after the login its red dot comes later than the button
        ...props('EmblemLevel', 'OpenDayBuyGiftFlag'),
      ],
    },
  },
  // biome-ignore format: a table
  dots: () => [
    group('FIRST_RECHARGE'),
    dot('FIRST_RECHARGE_PAGE', 'FIRST_RECHARGE', firstChargeRedPoint,
      ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'CROSS_DAY',
        ...props('FirstRechargeFlag1', 'FirstRechargeFlag2', 'FirstRechargeFlag3')], places(CFG_FirstPayGift)),

    group('BRILLIANT_ACTIVITY'),
    group('SEVENDAYLOGIN_RED', 'BRILLIANT_ACTIVITY'),
    dot('SEVENDAYLOGIN_PAGE', 'SEVENDAYLOGIN_RED', sevenDayLoginRedPoint,
      ['CREATE_ROLE_SUCCESS', ...props('EmblemLevel', 'sevenDayLoginNum', 'sevenDayNomalAwardFlag',
        'sevenDayExAwardFlag', 'sevenDayChargeFlag')], places(CFG_SevenDayLogin)),
    group('SPONSOR_MAIN', 'BRILLIANT_ACTIVITY'),
    dot('SPONSOR_PAGE', 'SPONSOR_MAIN', ifOpen(FuncId.PrivilegePlan, hasSponsorRedPoint),
      [...props('SponsorFlag'), 'ITEM_CHANGE']),

    group('OPEN_DAY_ACTIVITY'),
    dot('OPEN_DAY_ACTIVITY_1', 'OPEN_DAY_ACTIVITY', () => hasDirectPurchaseAwardRedDot(1),
      [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS', 'OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH', 'CROSS_DAY',
        ...props('OpenDayBuyGiftFlag')]),

    // Funds and cards
    group('GROW_UP_FUND_SYSTEM'),
    group('GROW_UP_FUND', 'GROW_UP_FUND_SYSTEM'),
    group('GROW_UP_FUND_PAGE', 'GROW_UP_FUND'),
    dot('GROW_UP_FUND_ITEM', 'GROW_UP_FUND_PAGE', (place: number) => canGetInvestAward(idAt(CFG_GrowUpFund, place)),
      ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'GROW_UP_FUND_CHANGE'], places(CFG_GrowUpFund)),
    group('SHOP_MONTH_MAIN', 'GROW_UP_FUND_SYSTEM'),
    dot('SHOP_MONTH_CARD', 'SHOP_MONTH_MAIN', hasMonthCardRedDot,
      ['CROSS_DAY', 'MONTH_CARD_REWARD', data(ADT_RmbBuyRecord)]),
    dot('ABYSS_FUND', 'GROW_UP_FUND_SYSTEM', hasAbyssFundRedDot,
      [...props('AbyssLevel', 'EmblemLevel', 'AbyssFund_1'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
        ...props('AbyssFund_2', 'AbyssFund_3')]),

    // Its pages, also those in the windows of others
    group('SHOP_MAIN'),
    group('SHOP_MYSTERY_TAB_RED', 'SHOP_MAIN'),
    dot('SHOP_MYSTERY_ADBTN_RED', 'SHOP_MYSTERY_TAB_RED', () => ShopMgr.instance.getMysticFreeRedPoint(),
      ['CROSS_DAY', 'AD_DATA_CHANGE', ...props('EmblemLevel')]),
    dot('SHOP_DAILY_RECHARGE', 'SHOP_MAIN', updateDailyRechargeRed,
      ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
        ...props('DailyTotalRecharge', 'DailyTotalRechargeStatus')]),
    dot('SHOP_DAILY_SECKILL_GIFT', 'SHOP_MAIN', hasDailySeckillGiftRedPoint,
      [...props('SeckillGiftFlag'), data(ADT_RmbBuyRecord)]),
    dot('SHOP_PET_TAB_RED', 'PET_SHOP_ENTRANCE',
      () => CFGFunction.canOpen(FuncId.Pet, false) && getItemShopRedPoint(PET_STORE),
      ['CROSS_DAY', ...props('CREATURE_LEVEL'), data(ADT_StoreBuyRecord)]),
    dot('OPEN_SERVER_PAGE3', 'OPEN_SERVER_RED', () => hasDiamondGiftRedPoint(LAUNCH_GIFTS),
      [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('OPEN_SERVER_PAGE4', 'OPEN_SERVER_RED', () => hasDirectBuyRedPoint(OfferKind.DirectBuy),
      [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('PHYSICS_CARNIVAL_PAGE3', 'PHYSICS_CARNIVAL_MAIN', () => hasDiamondGiftRedPoint(PHYSICS_GIFTS),
      [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('PHYSICS_CARNIVAL_PAGE4', 'PHYSICS_CARNIVAL_MAIN', () => hasDirectBuyRedPoint(OfferKind.PhysicGame),
      [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),
  ],
  forgets: { 'ShopMgr.clear': () => ShopMgr.instance.clear() },
} satisfies Feature;
