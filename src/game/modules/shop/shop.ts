import { gameProto } from '#proto';
import { CFG_FirstPayGift, CFG_GrowUpFund, CFG_SevenDayLogin } from '../../../config/autoCFG/ConfigInterface';
import { data, dot, group, places, props } from '../../../manager/redPoint/describe';
import type { Neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    ShopMgr: {
      /** Which surveys the player has answered, kept until the game was entered. */
      questionData: number;
      /** Whether there is a page of offers to show after the login. */
      hasFaceOffer(): boolean;
      /** How far the player is with the first purchase: 0 to 2. */
      getFirstIcon(): number;
      /** A reward of the opening days that he hasn't seen yet. */
      hasOpenDayBuyGiftNewFlag(): boolean;
    };
  }
}

const { ADT_RmbBuyRecord, ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

const newcomer: Neighbours['ShopMgr'] = {
  questionData: 0,
  hasFaceOffer: () => false,
  getFirstIcon: () => 0,
  hasOpenDayBuyGiftNewFlag: () => false,
};

/** What the game sells, and what it gives to those who come back or buy. */
export const shop = {
  isPlot: true,
  managers: { ShopMgr: () => newcomer },
  // biome-ignore format: a table
  dots: () => [
    group('FIRST_RECHARGE'),
    dot('FIRST_RECHARGE_PAGE', 'FIRST_RECHARGE', () => false,
      ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'CROSS_DAY',
        ...props('FirstRechargeFlag1', 'FirstRechargeFlag2', 'FirstRechargeFlag3')], places(CFG_FirstPayGift)),

    group('BRILLIANT_ACTIVITY'),
    group('SEVENDAYLOGIN_RED', 'BRILLIANT_ACTIVITY'),
    dot('SEVENDAYLOGIN_PAGE', 'SEVENDAYLOGIN_RED', () => false,
      ['CREATE_ROLE_SUCCESS', ...props('EmblemLevel', 'sevenDayLoginNum', 'sevenDayNomalAwardFlag',
        'sevenDayExAwardFlag', 'sevenDayChargeFlag')], places(CFG_SevenDayLogin)),
    group('SPONSOR_MAIN', 'BRILLIANT_ACTIVITY'),
    dot('SPONSOR_PAGE', 'SPONSOR_MAIN', () => false, [...props('SponsorFlag'), 'ITEM_CHANGE']),

    group('OPEN_DAY_ACTIVITY'),
    dot('OPEN_DAY_ACTIVITY_1', 'OPEN_DAY_ACTIVITY', () => false,
      [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS', 'OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH', 'CROSS_DAY',
        ...props('OpenDayBuyGiftFlag')]),

    // Funds and cards
    group('GROW_UP_FUND_SYSTEM'),
    group('GROW_UP_FUND', 'GROW_UP_FUND_SYSTEM'),
    group('GROW_UP_FUND_PAGE', 'GROW_UP_FUND'),
    dot('GROW_UP_FUND_ITEM', 'GROW_UP_FUND_PAGE', () => false,
      ['CREATE_ROLE_SUCCESS', 'GIFTBAG_DATA_CHANGE', 'GROW_UP_FUND_CHANGE'], places(CFG_GrowUpFund)),
    group('SHOP_MONTH_MAIN', 'GROW_UP_FUND_SYSTEM'),
    dot('SHOP_MONTH_CARD', 'SHOP_MONTH_MAIN', () => false,
      ['CROSS_DAY', 'MONTH_CARD_REWARD', data(ADT_RmbBuyRecord)]),
    dot('ABYSS_FUND', 'GROW_UP_FUND_SYSTEM', () => false,
      [...props('AbyssLevel', 'EmblemLevel', 'AbyssFund_1'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
        ...props('AbyssFund_2', 'AbyssFund_3')]),

    // Its pages, also those in the windows of others
    group('SHOP_MAIN'),
    group('SHOP_MYSTERY_TAB_RED', 'SHOP_MAIN'),
    dot('SHOP_MYSTERY_ADBTN_RED', 'SHOP_MYSTERY_TAB_RED', () => false,
      ['CROSS_DAY', 'AD_DATA_CHANGE', ...props('EmblemLevel')]),
    dot('SHOP_DAILY_RECHARGE', 'SHOP_MAIN', () => false,
      ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
        ...props('DailyTotalRecharge', 'DailyTotalRechargeStatus')]),
    dot('SHOP_DAILY_SECKILL_GIFT', 'SHOP_MAIN', () => false, [...props('SeckillGiftFlag'), data(ADT_RmbBuyRecord)]),
    dot('SHOP_PET_TAB_RED', 'PET_SHOP_ENTRANCE', () => false,
      ['CROSS_DAY', ...props('CREATURE_LEVEL'), data(ADT_StoreBuyRecord)]),
    dot('OPEN_SERVER_PAGE3', 'OPEN_SERVER_RED', () => false, [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('OPEN_SERVER_PAGE4', 'OPEN_SERVER_RED', () => false, [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('PHYSICS_CARNIVAL_PAGE3', 'PHYSICS_CARNIVAL_MAIN', () => false,
      [data(ADT_StoreBuyRecord), 'CREATE_ROLE_SUCCESS']),
    dot('PHYSICS_CARNIVAL_PAGE4', 'PHYSICS_CARNIVAL_MAIN', () => false,
      [data(ADT_RmbBuyRecord), 'CREATE_ROLE_SUCCESS']),
  ],
} satisfies Feature;
