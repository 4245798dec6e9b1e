import { type Fields, gameProto } from '#proto';
import { Int64Utils } from '../../utils/Int64Utils';
import { protocol, send } from './BaseProtocol';

type BagType = gameProto.enum_def.BagType;
type Series = gameProto.proto_common.Series;
type Compose = { readonly series: readonly Series[] };

/** Bags, the depot, gems and chessboards. Items go by their key. */
export class Bag10 extends protocol(10, { unhandled: '未处理的游戏背包子协议' }) {
  /** The key of the item that was last sent for use. It isn't offered for quick wear. */
  static lastUseSeries = '';

  static sendGetBagList(type: BagType): void {
    send(gameProto.c_get_bag_items_1, { type }, { byItself: true });
  }

  static sendUseBagItem(
    bag_type: BagType,
    used?: readonly { readonly series: string; readonly count: number }[],
  ): void {
    if (!used?.length) return;
    Bag10.lastUseSeries = used.at(-1)!.series;
    const items = used.map(({ series, count }) => ({ series: Int64Utils.parseStruct(series), use_cnt: count }));
    send(gameProto.c_use_bag_item_2, { bag_type, items });
  }

  /** `items` are the chosen contents of a gift that lets the player choose. */
  static sendUseBagItemByGift(
    bag_type: BagType,
    key: string,
    use_cnt: number,
    items?: readonly Fields<gameProto.c_use_bag_gift_7.choice>[],
  ): void {
    Bag10.lastUseSeries = key;
    send(gameProto.c_use_bag_gift_7, { bag_type, serise: Int64Utils.parseStruct(key), use_cnt, items });
  }

  static sendRecBagItem(items: readonly Fields<gameProto.c_rec_bag_item_3.single>[], is_auto = false): void {
    send(gameProto.c_rec_bag_item_3, { items, is_auto }, { byItself: is_auto });
  }

  static sendEnlargeUserBag(bag_type: BagType, cnt: number): void {
    send(gameProto.c_enlarge_user_bag_4, { bag_type, cnt });
  }

  static sendBagToDepot(items: readonly Fields<gameProto.c_bag_to_depot_5.single>[]): void {
    send(gameProto.c_bag_to_depot_5, { items });
  }
  static sendDepotToBag(keys: readonly string[]): void {
    send(gameProto.c_depot_to_bag_6, { serises: Int64Utils.parseStructs(keys) });
  }

  // Gems and the chessboards on which they lie.

  static sendBuyBaoshi(id: number, count: number): void {
    send(gameProto.c_diamond_buy_8, { id, count });
  }
  static sendComposeBaoshi(list: readonly Compose[]): void {
    send(gameProto.c_diamond_compose_9, { list });
  }
  static sendComposeChessboard(list: readonly Compose[]): void {
    send(gameProto.c_chess_board_compose_10, { list });
  }
  static sendWearBaoshi(grid: number, key: string): void {
    send(gameProto.c_diamond_take_on_11, { series: Int64Utils.parseStruct(key), grid });
  }
  static sendTakeOffBaoshi(grid: number): void {
    send(gameProto.c_diamond_take_off_12, { grid });
  }
  /** Type 1 puts the chessboard on, 2 takes it off. */
  static sendHandlerChessBoard(type: number, key: string): void {
    send(gameProto.c_chess_board_oper_13, { type, series: Int64Utils.parseStruct(key) });
  }
}
