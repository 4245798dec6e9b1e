/*
 * Sends the requests of the shops, the gifts and the auction house. The methods are static and
 * keep no state: each packs its arguments into one message and passes it to `send`, without
 * checking counts, prices or positions first. Auction calls that name an item or a listing take
 * its key as text and have `Int64Utils.parseStruct` turn it into the struct that the message
 * carries.
 */
import { gameProto } from '#proto';
import { Int64Utils } from '../../utils/Int64Utils';
import { protocol, send } from './BaseProtocol';

const { BagType } = gameProto.enum_def;
/**
 * Shares the price field with ordinary bids, so no bid may have this value.
 */
const BUY_OUT = -1;

/** Shops, paid gifts and the auction. Items and listings go by their key. */
export class Store4 extends protocol(4, {
  received: '处理服务器商店更新消息',
  unhandled: '未处理的实体商店更新子协议',
}) {
  static sendBuyStoreItem(store: number, idx: number, count: number, is_ad = false): void {
    send(gameProto.c_buy_store_item_1, { store, idx, count, is_ad });
  }

  /** `idx` is the offer's position in the list, from 0. */
  static sendBuyMysticItem(idx: number): void {
    send(gameProto.c_buy_mystic_item_2, { idx });
  }
  static sendRefreshMystic(is_ad = false): void {
    send(gameProto.c_refresh_mystic_stop_3, { is_ad });
  }

  static sendAwardFree(id: number): void {
    send(gameProto.c_get_free_rmb_gift_4, { id });
  }
  static sendAwardDailySeckill(idx: number): void {
    send(gameProto.c_get_seckill_gift_5, { idx });
  }
  /** Pays with vouchers what costs money. */
  static sendBuyStoreItemWithExMoney(rmb_id: number): void {
    send(gameProto.c_use_godmoney_buy_item_6, { rmb_id });
  }

  static sendRequestAuctionData(): void {
    send(gameProto.c_get_auction_data_20);
  }
  /** Without a price the listing is bought out. */
  static sendParticipateAuction(key: string, price = BUY_OUT): void {
    // Called with the key alone, this sends price -1; with 500 it sends 500. A price of 0 goes out
    // as 0, since the default replaces only undefined.
    send(gameProto.c_on_auction_21, { series: Int64Utils.parseStruct(key), price });
  }
  static sendAuctionItem(
    item: { readonly series: string },
    money_type_idx = 0,
    initial_price = 0,
    final_price = 0,
    bag_type = BagType.enBag_Relic,
  ): void {
    const series = Int64Utils.parseStruct(item.series);
    send(gameProto.c_add_auction_22, { series, money_type_idx, initial_price, final_price, bag_type });
  }
  static sendCancelAuction(key: string): void {
    send(gameProto.c_cancel_auction_23, { series: Int64Utils.parseStruct(key) });
  }
  static sendReAuction(key: string, money_type_idx: number, initial_price: number, final_price: number): void {
    const series = Int64Utils.parseStruct(key);
    // No bag type goes along, and money type and prices have no defaults here, so the caller
    // states them anew.
    send(gameProto.c_re_auction_24, { series, money_type_idx, initial_price, final_price });
  }
  static sendRetrieveAuctionItem(key: string): void {
    send(gameProto.c_takeback_auction_27, { series: Int64Utils.parseStruct(key) });
  }

  static sendRequestAuctionRecord(): void {
    send(gameProto.c_get_auction_record_25);
  }
  /** -1 collects all records. */
  static sendReceiveAuctionRecord(record_id: number): void {
    send(gameProto.c_receive_auction_return_26, { record_id });
  }
}
