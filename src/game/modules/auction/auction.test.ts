/*
 * Runs the auction module against stubbed managers and small tables, and checks which notices
 * reach the popup and which records are seen. push wraps offers in a server message and hands it
 * straight to the receiver; notices then reads the popup stub. The manager and the popup are
 * shared by the tests, so beforeEach empties them; Store settings aren't reset there.
 */
import { beforeEach, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { Store, StoreType } from '../../../manager/settings/Store';
import type { EquipmentData } from '../equipment/model/EquipmentData';
import { auction } from './auction';
import { AuctionItemType, AuctionMgr, type AuctionNotice, auctionMgr } from './model/AuctionMgr';
import { receiveAuction } from './model/receiveAuction';
import { VoAuctionRecordItem } from './model/VoAuctionItem';

const RELIC = 10;
const { BidOvertaken, MyConcern, BetterThanEquipped } = AuctionItemType;
const { Acution_Holding, Acution_Fail } = gameProto.AuctionState;

// The relic asks for level 20 and the stubbed hero has 30, so level doesn't bar it from being a
// better piece.
testTables({
  CFG_Item_Int: {
    [RELIC]: { id: RELIC, type: RELIC, icon: '', showColor: 3, attsType: 0, conds: [{ type: 0, value: 20 }] },
  },
  CFG_EquipQualityAttr: Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, { id, color: id }])),
  CFG_RelicName: { [RELIC]: { 0: { id: RELIC, suitId: 0 }, 11: { id: RELIC, suitId: 11 } } },
  CFG_AuctionBase: { follow_level: [0, 20, 40], relicbless: [1, 2, 3] },
});

/**
 * A false flag means that the player does want to hear of that kind.
 */
const popup = {
  type1_bool: false,
  type2_bool: false,
  type3_bool: false,
  classifiedItems: new Map<string, AuctionNotice>(),
};
let worn: Partial<EquipmentData> | null = null;
/**
 * The handlers are optional in their type; Required lets the tests call them directly.
 */
const receive = receiveAuction() as Required<ReturnType<typeof receiveAuction>>;

type Offer = Partial<gameProto.auction_item_data> & {
  readonly status?: number;
  readonly suit?: number;
  readonly bless?: number;
};
const push = (offers: Readonly<Record<number, Offer>>): void =>
  receive.s_send_auction_item_20(
    new gameProto.s_send_auction_item_20({
      items: Object.entries(offers).map(([series, { status = Acution_Holding, suit = 0, bless = 0, ...flags }]) => ({
        ...flags,
        item: { id: RELIC, count: 1, quality: 4, strong: suit, refined_exp: bless, series: { series: Number(series) } },
        base: { status },
      })),
    }),
  );
/** Key and reason of what waits, in its order. */
const notices = () => [...popup.classifiedItems].map(([key, { type }]) => [Number(key.split('|')[1]), type]);

beforeEach(() => {
  App.register({
    UserController: () => ({
      heroInfo: { getMainHero: () => ({ acModel: { lv: 30 } }) },
    }),
    EventManager: () => ({ emitEvent() {} }),
    AuctionPopupCom: () => popup,
    EquipmentManager: () => ({ getWearEqDataByType: () => worn }),
  } as never);
  popup.classifiedItems.clear();
  auctionMgr.clearAuctionItems();
  // Makes the next push count as what was there before, so a test's first push brings no notice.
  AuctionMgr.firstBool = true;
  const none = (): number => 0;
  // A worn score that no offer beats keeps better pieces out of the way; a test sets worn to null
  // to let them in.
  worn = { getScore: () => Number.POSITIVE_INFINITY, getStarLv: none, getRefineLv: none, getBlessLv: none };
});

test('the player hears of lost bids, of what he looks for, and of better pieces, but not of what was there before', () => {
  // With these settings suit 11 is looked for and suit 0 isn't.
  for (const [key, value] of [
    [Store.RELIC_LEVEL1, 1],
    [Store.RELIC_LEVEL2, 3],
    [Store.RELIC_1, 2],
  ] as const)
    Store.setItemServer(key, value, StoreType.int8, false);
  for (const key of [Store.AUCTION_SAVE_CHECKED, Store.AUCTION_FILTER_TYPE])
    Store.setItemServer(key, 1, StoreType.bit, false);
  auctionMgr.initAuctionMyConcernData();

  push({ 1: { suit: 11 }, 2: { status: Acution_Fail, suit: 11 } });
  expect(notices()).toEqual([]);
  // Object.entries gives integer keys in rising order, so 2 is sent first though written last. 3
  // has a bid that isn't the highest, 5 is of the wanted suit, and 4 is neither.
  push({ 3: { has_bid: true, has_any_bid: true }, 4: {}, 5: { suit: 11 }, 2: { suit: 11 } });
  // What is offered again comes first.
  expect(notices()).toEqual([
    [2, MyConcern],
    [3, BidOvertaken],
    [5, MyConcern],
  ]);
  push({ 2: { status: Acution_Fail } });
  receive.s_send_auction_delete_23(new gameProto.s_send_auction_delete_23({ series: { series: 3 } }));
  // Ending 2 and deleting 3 takes both notices away, yet 2 stays stored: 1, 2, 4 and 5 make four.
  expect([notices(), auctionMgr.getAuctionItemCount()]).toEqual([[[5, MyConcern]], 4]);
  worn = null;
  // With nothing worn, 6 is both wanted and better; better is tested first and wins.
  push({ 6: { suit: 11 } });
  expect(notices().at(-1)).toEqual([6, BetterThanEquipped]);
});

test('after a lost connection the market is no news, and what was sold meanwhile is gone', () => {
  worn = null;
  push({ 1: {}, 2: { is_owner: true } });
  auction.hears.RECONNECT_START();
  // 2 isn't named again, so it is gone from the player's own offers too, and 1 comes back without
  // a notice.
  push({ 1: {} });
  expect([notices(), auctionMgr.getAuctionItemCount(), auctionMgr.getMyAuctionItems()]).toEqual([[], 1, []]);
  push({ 3: {} });
  expect(notices()).toEqual([[3, BetterThanEquipped]]);
});

test('all that waits to be fetched is seen, and of the rest so much that there are fifty', () => {
  const put = (count: number, received: boolean, from: number): void => {
    for (let n = 0; n < count; n++)
      auctionMgr.setTradeRecordItem(
        new VoAuctionRecordItem(new gameProto.auction_record_data({ record_id: from + n, item_id: RELIC, received })),
      );
  };
  put(60, true, 1);
  expect(auctionMgr.getTradeRecordItemsByType(RELIC).length).toBe(50);
  // The 55 waiting records take places 0 to 54, so the 60 fetched ones start at place 55, past the
  // limit of fifty, and drop out.
  put(55, false, 100);
  expect(auctionMgr.getTradeRecordItemsByType(0).length).toBe(55);
});
