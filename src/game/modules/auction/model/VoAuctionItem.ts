import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { VoItemData } from '../../bag/model/VoItemData';
import { EquipmentData } from '../../equipment/model/EquipmentData';

const { Acution_BuyDone, Acution_Return } = gameProto.AuctionRecordType;
const { enBag_Relic } = gameProto.enum_def.BagType;

function itemOf(item: gameProto.proto_common.UserItem | null): VoItemData {
  const kind = CFG_Item.getOrNull(item?.id ?? 0)?.type;
  const record = kind !== undefined && StdItemType.isEquip(kind) ? new EquipmentData() : new VoItemData();
  if (item) record.initData(item, enBag_Relic);
  return record;
}

/** The terms of an offer. Prices are in `money_type`, a property; the offer ends at `limit_time`, in server seconds. */
export type VoAuctionItemBase = Pick<
  gameProto.auction_base,
  'type' | 'status' | 'guild_id' | 'money_type' | 'cur_price' | 'final_price' | 'limit_time'
>;

/** Something that is, or was, on sale. `series` is its key. */
export class VoAuctionItem {
  readonly series: string;
  readonly itemBase: VoAuctionItemBase;
  readonly itemData: VoItemData;
  /** The player sells it. */
  readonly is_owner: boolean;
  /** The player has bid. */
  readonly has_bid: boolean;
  readonly is_highest_bidder: boolean;
  /** Anybody has. */
  readonly has_any_bid: boolean;

  constructor({ item, base, is_owner, has_bid, is_highest_bidder, has_any_bid }: gameProto.auction_item_data) {
    this.itemData = itemOf(item);
    this.series = this.itemData.series;
    this.itemBase = base ?? new gameProto.auction_base();
    this.is_owner = is_owner;
    this.has_bid = has_bid;
    this.is_highest_bidder = is_highest_bidder;
    this.has_any_bid = has_any_bid;
  }

  get isHeld(): boolean {
    return this.itemBase.status === gameProto.AuctionState.Acution_Holding;
  }
}

/** What has come of an offer or a bid, and what it brings the player. */
export class VoAuctionRecordItem {
  readonly record_id: number;
  readonly record_type: gameProto.AuctionRecordType;
  readonly item_id: number;
  readonly item_quality: number;
  readonly suitId: number;
  readonly money_type: number;
  readonly price: number;
  readonly happen_time: number;
  /** The player has fetched it. */
  readonly received: boolean;
  readonly is_buyout: boolean;
  readonly item_data: VoItemData | null;

  constructor(record: gameProto.auction_record_data) {
    this.record_id = record.record_id;
    this.record_type = record.record_type;
    this.item_id = record.item_id;
    this.item_quality = record.item_quality;
    this.suitId = record.item_strong;
    this.money_type = record.money_type;
    this.price = record.price;
    this.happen_time = record.happen_time;
    this.received = record.received;
    this.is_buyout = record.is_buyout;
    this.item_data = record.item_data && itemOf(record.item_data);
  }

  /** What it is about. */
  get item(): VoItemData | null {
    const { item_data, item_id, item_quality, suitId } = this;
    return item_data ?? GlobalFunc.parseItem(item_id, Prop.Item, 1, item_quality, suitId);
  }
  /** It brings a thing, not money. */
  get bringsItem(): boolean {
    return this.record_type === Acution_BuyDone || this.record_type === Acution_Return;
  }
  get itemType(): number {
    return this.item_data?.itemType ?? CFG_Item.getOrNull(this.item_id)?.type ?? 0;
  }
}
