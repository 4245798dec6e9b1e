/*
 * Sets up made-up player data under which the shop views show their different states. The records
 * go through the same strategies and setters as elsewhere in the game, so each example must fill
 * them before it returns the view's arguments. Those are a page number for the shop, and a ware
 * with its store for the purchase view.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_StoreItem } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { StdItemId } from '../../../config/newCfg/items/StdItemId';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { OfferKind, offersOn } from './model/offers';
import { ShopMgr } from './model/ShopMgr';
import { GENERAL_STORE } from './model/wares';

const { ADT_ADSData, ADT_RmbBuyRecord, ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
const { emAC_FinishedQuest, emAC_Level, emAC_Open } = gameProto.enum_def.ActorCondition;
/**
 * Positions in the list of exampleWares, one for each state.
 */
const [FREE, HOT, REDUCED, LOCKED, SOLD_OUT] = [0, 1, 2, 3, 4];
const LIMIT = 3;

/** Wares of the general store: free, on sale, reduced, closed for beginners, and sold out. */
export function exampleWares(): CFG_StoreItem[] {
  const price = { type: Prop.BindDomain, id: 0, count: 64 };
  const wares = CFG_StoreItem.getList().filter(({ id }) => id === GENERAL_STORE);
  // The fifth ware is recorded as bought three times, which equals LIMIT, so nothing of it is
  // left. The store needs at least five wares, or this line throws.
  const list = [{ id: GENERAL_STORE, idx: wares[SOLD_OUT]!.idx, val: LIMIT }];
  ActorDataStrategyFactory.getStrategy(ADT_StoreBuyRecord)!.handleInit({ type: ADT_StoreBuyRecord, list } as never);
  return wares.slice(0, 5).map((ware, i) =>
    Object.assign(new CFG_StoreItem(), ware, {
      limit_type: 1,
      limit_cnt: LIMIT,
      tag: i === HOT ? 1 : 0,
      price: i === FREE ? [{ ...price, count: 0 }] : [price],
      ...(i === REDUCED ? { show_price: 80, discount: 8 } : {}),
      ...(i === LOCKED ? { buy_condition: [{ type: emAC_Level, value: 60 }] } : {}),
    }),
  );
}

/**
 * Fills in idx and lv with 0 unless a row brings its own, so callers name only what matters to
 * them.
 */
const record = (type: number, rows: readonly { id: number; idx?: number; val: number; lv?: number }[]): void =>
  ActorDataStrategyFactory.getStrategy(type)!.handleInit({
    type,
    list: rows.map((row) => ({ type, idx: 0, lv: 0, ...row })),
  });

/** On a channel with advertisements: somebody who has bought a pack, two of today's gifts and a card, and paid 36 yuan today. */
function fill(): void {
  ConditionStd.answer({ met: { [emAC_FinishedQuest]: () => true, [emAC_Open]: () => true } });
  App.SdkManger.hasAd = () => true;
  const hero = App.acModel;
  // Server time is counted in seconds, and 86,400 of them make a day.
  const yesterday = App.TimeManager.serverTime - 86_400;
  record(ADT_ADSData, [
    { id: 10, val: 1 },
    { id: 12, val: 0 },
  ]);
  record(ADT_RmbBuyRecord, [
    { id: 1, val: 9999 },
    { id: 51, val: 1 },
    { id: 52, val: 1 },
    { id: 21, val: 1, lv: yesterday - 6 * 86_400 },
  ]);
  hero?.setPropValue(Prop.LastGetMonthCardRewardTime, yesterday);
  // A set of flags with only bit 1 set, counted from 0; the recharge status below has the same
  // form.
  hero?.setPropValue(Prop.SeckillGiftFlag, 0b10);
  hero?.setPropValue(Prop.LoginDays, 7);
  hero?.setPropValue(Prop.DailyTotalRecharge, 36);
  hero?.setPropValue(Prop.DailyTotalRechargeStatus, 0b10);
  hero?.setPropValue(Prop.AbyssMoney, 1260);
  hero?.setPropValue(Prop.BindDomain, 3420);
  // Of the nine entries the last two, 12 and 14, are already bought.
  const list = [1, 2, 3, 5, 8, 9, 10, 12, 14].map((idx, i) => ({ idx, is_buy: i > 6 }));
  ShopMgr.instance.initMysticShopData({ lib: 1, times: 1, list });
}

/** Each pack comes with cards that shine. */
function shopWithCards(): readonly [number] {
  fill();
  // Asked after fill, so that the offers are chosen with the example records in place.
  const packs = offersOn(OfferKind.Normal);
  packs.forEach((pack, i) => {
    // Deals the cards out in turn: with three packs, the first gets cards 0, 3 and 6. The packs
    // themselves are changed, not copies.
    const cards = StdItemId.privilegeCardList.filter((_, card) => card % packs.length === i);
    Object.assign(pack, { rebate: cards.map((id) => ({ type: Prop.Item, id, count: 1 })) });
  });
  return [0];
}

/**
 * Returns a function, so the data is filled when an example is opened and not when this module
 * loads.
 */
const shopOn = (page: number) => () => {
  fill();
  return [page] as const;
};

export const examples: Examples = {
  [ViewId.SHOP_VIEW]: shopOn(0),
  [`${ViewId.SHOP_VIEW}#cards` as const]: shopWithCards,
  [`${ViewId.SHOP_VIEW}#mystery` as const]: shopOn(1),
  [`${ViewId.SHOP_VIEW}#recharge` as const]: shopOn(2),
  [`${ViewId.SHOP_VIEW}#gifts` as const]: shopOn(3),
  [`${ViewId.SHOP_VIEW}#items` as const]: shopOn(4),
  [ViewId.GROWTH_FUND_VIEW]: shopOn(0),
  [ViewId.ITEM_BUY_VIEW1]: () => {
    App.acModel?.setPropValue(Prop.BindDomain, 3420);
    // Skips fill and sets only the money: 3420 is far more than the 192 that three pieces at 64
    // cost.
    return { type: GENERAL_STORE, data: exampleWares()[HOT]! };
  },
};
