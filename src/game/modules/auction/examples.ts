/*
 * Gives the auction views data to open with. Each example calls fill, which empties the shared
 * manager, sets money and watch settings, puts in offers, records and a bag, and ends by telling
 * the listeners. Views about a single offer take it by its place, so the order of the put calls
 * matters.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { Store, StoreType } from '../../../manager/settings/Store';
import { auctionMgr } from './model/AuctionMgr';
import { AuctionTab } from './model/kinds';
import { VoAuctionItem, VoAuctionRecordItem } from './model/VoAuctionItem';

const { Acution_Holding, Acution_Fail } = gameProto.AuctionState;
const { enBag_Relic } = gameProto.enum_def.BagType;
const MINUTE = 60;
const HOUR = 60 * MINUTE;

/**
 * Rises through all fills and is never set back, so no two relics made here share a series.
 */
let lastSeries = 0;
/**
 * Takes the first item of that type in the table; there must be one, or reading its id throws.
 */
const relic = (kind: number, strong: number, quality: number, refined_exp = 0) =>
  new gameProto.proto_common.UserItem({
    id: CFG_Item.getList().find(({ type }) => type === kind)!.id,
    count: 1,
    strong,
    quality,
    refined_exp,
    series: { time: 1, series: ++lastSeries, server: 1 },
  });

type Flags = Partial<Pick<VoAuctionItem, 'is_owner' | 'has_bid' | 'is_highest_bidder' | 'has_any_bid'>>;
function put(
  item: gameProto.proto_common.UserItem,
  money_type: Prop,
  [cur_price, final_price]: readonly [number, number],
  seconds: number,
  flags: Flags = {},
): VoAuctionItem {
  const limit_time = App.TimeManager.serverTime + seconds;
  // Zero seconds or less make an unsold offer: -HOUR gives an end one hour ago and Acution_Fail.
  const status = seconds > 0 ? Acution_Holding : Acution_Fail;
  const base = { status, money_type, cur_price, final_price, limit_time };
  const offer = new VoAuctionItem(new gameProto.auction_item_data({ item, base, ...flags }));
  auctionMgr.setAuctionItem(offer);
  return offer;
}

/** Somebody who looks for one suit, has bid twice, and sells four things. */
function fill(): void {
  // Series are new at each fill, so without this the offers of the last one would stay beside
  // them.
  auctionMgr.clearAuctionItems();
  App.acModel!.setPropValue(Prop.Doamin, 12_860);
  App.acModel!.setPropValue(Prop.StarCoin, 1920);
  for (const [key, value] of [
    [Store.RELIC_LEVEL1, 1],
    [Store.RELIC_LEVEL2, 4],
    [Store.RELIC_QUALITY, 4],
    [Store.RELIC_1, 18],
    [Store.RELIC_2, 30],
    [Store.RELIC_4, 48],
    [Store.RELIC_5, 255],
    [Store.RELIC_6, 128],
  ] as const)
    Store.setItemServer(key, value, StoreType.int8, false);
  for (const key of [Store.AUCTION_SAVE_CHECKED, Store.AUCTION_FILTER_TYPE])
    Store.setItemServer(key, 1, StoreType.bit, false);
  // Clearing has set the watch data to null, so it is made anew once the settings are stored.
  auctionMgr.initAuctionMyConcernData();
  auctionMgr.initDefaultSetting();

  const bid = { has_bid: true, has_any_bid: true };
  put(relic(10, 11, 7, 3), Prop.Doamin, [320, 960], HOUR + 26 * MINUTE);
  // The player leads with this bid; the next one is overtaken, for it lacks is_highest_bidder.
  put(relic(13, 14, 6, 2), Prop.Doamin, [480, 1200], 42 * MINUTE, { ...bid, is_highest_bidder: true });
  put(relic(11, 12, 8), Prop.StarCoin, [1500, 3600], 5 * MINUTE - 9, bid);
  put(relic(15, 17, 5, 1), Prop.StarCoin, [1900, 2000], 5 * HOUR, { has_any_bid: true });
  put(relic(12, 15, 4), Prop.Doamin, [80, 240], 12 * HOUR, { is_owner: true });
  put(relic(10, 14, 7, 3), Prop.Doamin, [420, 1260], 3 * HOUR, { is_owner: true, has_any_bid: true });
  put(relic(14, 17, 5, 1), Prop.StarCoin, [900, 2700], -HOUR, { is_owner: true });
  put(relic(13, 11, 5, 2), Prop.StarCoin, [1100, 3300], 20 * HOUR, { is_owner: true });
  // Eight more from other sellers: n = 7 gives type 11, strong 11 and quality 6.
  for (let n = 0; n < 8; n++) put(relic(10 + (n % 6), 11 + (n % 7), 4 + (n % 5)), Prop.StarCoin, [700, 1500], 9 * HOUR);

  // Records 1 to 3 wait to be fetched, 4 is received. Just 3 and 4 carry item_data, so both shapes
  // appear.
  for (const [i, item] of [relic(11, 12, 8), relic(10, 14, 7), relic(13, 15, 6), relic(14, 17, 5)].entries())
    auctionMgr.setTradeRecordItem(
      new VoAuctionRecordItem(
        new gameProto.auction_record_data({
          record_id: i + 1,
          record_type: i,
          item_id: item.id,
          item_quality: item.quality,
          item_strong: item.strong,
          money_type: i ? Prop.Doamin : Prop.StarCoin,
          price: [1500, 1134, 640, 900][i]!,
          happen_time: App.TimeManager.serverTime - i * HOUR,
          received: i === 3,
          ...(i > 1 && { item_data: item }),
        }),
      ),
    );
  // Quality falls by one after every fourth relic: places 0 to 3 get 7, place 12 gets 4.
  const list = Array.from({ length: 13 }, (_, i) => relic(10 + (i % 6), 11 + (i % 7), 7 - Math.floor(i / 4), i % 5));
  App.UserController.bagInfo.init({ type: enBag_Relic, list });
  // setAuctionItem emits nothing, so listeners hear of the new offers here.
  App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);
  App.EventManager.emitEvent(GameEvent.AUCTION_RECORD_DATA_CHANGE);
}

/**
 * Returns a function, so the shared data is filled when an example is asked for, not when the
 * module loads.
 */
const page = (tab: AuctionTab) => () => {
  fill();
  return { tab };
};
/**
 * The manager keeps offers in the order they were put in, so place counts the put calls in fill.
 */
const first = (place = 0): VoAuctionItem => {
  fill();
  return auctionMgr.getAllAuctionItems()[place]!;
};
/**
 * Counted from 0: the seventh put is the one that ended an hour ago. Putting another offer in
 * before it shifts this number.
 */
const UNSOLD = 6;

export const examples: Examples = {
  [ViewId.AUCTION_VIEW]: page(AuctionTab.WORLD_AUCTION),
  [`${ViewId.AUCTION_VIEW}#bids` as const]: page(AuctionTab.MY_BID),
  [`${ViewId.AUCTION_VIEW}#own` as const]: page(AuctionTab.MY_LIST),
  [`${ViewId.AUCTION_VIEW}#records` as const]: page(AuctionTab.TRANSACTION_RECORD),
  [`${ViewId.AUCTION_VIEW}#watch` as const]: page(AuctionTab.MY_CONCERN),
  [ViewId.AUCTION_BID_VIEW]: () => ({ data: first() }),
  [ViewId.AUCTION_BUY_VIEW]: () => ({ data: first() }),
  [ViewId.AUCTION_LAUNCH_TIP_VIEW]: () => ({ data: first().itemData }),
  [`${ViewId.AUCTION_LAUNCH_TIP_VIEW}#again` as const]: () => ({ data: first(UNSOLD), isRelaunchAgain: true as const }),
};
