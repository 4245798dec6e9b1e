import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { neighbours } from '../../../../neighbours';
import { beatsWorn } from '../../bag/model/recycleRules';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import type { VoAuctionItem, VoAuctionRecordItem } from './VoAuctionItem';
import { Watch } from './Watch';

const { Acution_Fail } = gameProto.AuctionState;
/** Records that are seen, unless more wait to be fetched. */
const MOST_RECORDS = 50;

/** Why the player hears of an offer. */
export enum AuctionItemType {
  BidOvertaken = 1,
  MyConcern = 2,
  BetterThanEquipped = 3,
}
export interface AuctionNotice {
  readonly item: Pick<VoAuctionItem, 'series' | 'itemData'>;
  type: AuctionItemType;
}

/** The level that an item asks for; null if it names none. */
export const levelOf = ({ itemData }: VoAuctionItem): number | null =>
  CFG_Item.getOrNull(itemData.itemConfigId)?.conds?.[0]?.value ?? null;

/** All that is on sale, the player's offers and bids, and what came of them. */
export class AuctionMgr extends Watch {
  static readonly instance = new AuctionMgr();
  /** What the server tells first is no news. */
  static firstBool = true;

  private readonly auctionItemMap = new Map<string, VoAuctionItem>();
  private readonly myAuctionItemMap = new Map<string, VoAuctionItem>();
  private readonly myBidRecordItemMap = new Map<string, VoAuctionItem>();
  private readonly tradeRecordItemMap = new Map<number, VoAuctionRecordItem>();

  // Offers

  setAuctionItem(item: VoAuctionItem | null): void {
    if (!item?.series) return;
    this.auctionItemMap.set(item.series, item);
    if (item.is_owner) this.myAuctionItemMap.set(item.series, item);
    if (item.has_bid) this.myBidRecordItemMap.set(item.series, item);
  }
  setAuctionItems(items: readonly VoAuctionItem[]): void {
    for (const item of items) this.setAuctionItem(item);
  }
  getAuctionItem(series: string): VoAuctionItem | null {
    return this.auctionItemMap.get(series) ?? null;
  }
  removeAuctionItem(series: string): boolean {
    this.myAuctionItemMap.delete(series);
    this.myBidRecordItemMap.delete(series);
    return this.auctionItemMap.delete(series);
  }
  clearOffers(): void {
    for (const map of [this.auctionItemMap, this.myAuctionItemMap, this.myBidRecordItemMap]) map.clear();
  }
  clearAuctionItems(): void {
    this.clearOffers();
    this.tradeRecordItemMap.clear();
    this.auctionMyConcernData = null;
  }

  getAllAuctionItems(): VoAuctionItem[] {
    return [...this.auctionItemMap.values()];
  }
  getMyAuctionItems(): VoAuctionItem[] {
    return [...this.myAuctionItemMap.values()];
  }
  getMyBidRecordItems(): VoAuctionItem[] {
    return [...this.myBidRecordItemMap.values()];
  }
  getAuctionItemCount(): number {
    return this.auctionItemMap.size;
  }
  hasAuctionItem(series: string): boolean {
    return this.auctionItemMap.has(series);
  }

  // Records

  setTradeRecordItem(record: VoAuctionRecordItem | null): void {
    if (!record) return;
    this.tradeRecordItemMap.set(record.record_id, record);
    App.EventManager.emitEvent(GameEvent.AUCTION_RECORD_DATA_CHANGE);
  }
  getTradeRecordItem(id: number): VoAuctionRecordItem | null {
    return this.tradeRecordItemMap.get(id) ?? null;
  }
  hasTradeRecordItem(id: number): boolean {
    return this.tradeRecordItemMap.has(id);
  }
  /** What waits to be fetched comes first. */
  getAllTradeRecordItems(): VoAuctionRecordItem[] {
    const all = [...this.tradeRecordItemMap.values()];
    return [...all.filter(({ received }) => !received), ...all.filter(({ received }) => received)];
  }
  /** Of a kind of item; 0 for all. */
  getTradeRecordItemsByType(kind: number): VoAuctionRecordItem[] {
    const shown = this.getAllTradeRecordItems().filter(({ received }, i) => !received || i < MOST_RECORDS);
    return kind ? shown.filter(({ itemType }) => itemType === kind) : shown;
  }

  /** 1: something of the player's has ended unsold. Otherwise: something waits to be fetched. */
  checkRedPoint(which: number): boolean {
    return which === 1
      ? this.getMyAuctionItems().some(({ itemBase }) => itemBase.status === Acution_Fail)
      : this.getAllTradeRecordItems().some(({ received }) => !received);
  }

  // What the player hears of

  isBetterThanEquipped(item: VoAuctionItem): boolean {
    const { itemData, is_owner } = item;
    if (is_owner || !(itemData instanceof EquipmentData) || !CFG_Item.getOrNull(itemData.itemConfigId)) return false;
    return (App.acModel?.lv ?? 0) >= (levelOf(item) ?? 0) && beatsWorn(itemData, false);
  }

  /** Of each offer at most one thing is told. Who wants to hear nothing of lost bids hears nothing of his watch list. */
  classifyAuctionItems(items: readonly VoAuctionItem[]): AuctionNotice[] {
    const { type1_bool, type2_bool, type3_bool } = neighbours.AuctionPopupCom ?? {};
    const notices = new Map<string, AuctionNotice>();
    const tell = (item: VoAuctionItem, type: AuctionItemType): void => {
      const known = notices.get(item.series);
      if (known) known.type = AuctionItemType.BetterThanEquipped;
      else notices.set(item.series, { item, type });
    };
    for (const item of items) {
      const isNew = !item.has_any_bid;
      if (isNew && !type3_bool && this.isBetterThanEquipped(item)) tell(item, AuctionItemType.BetterThanEquipped);
      else if (type1_bool) continue;
      else if (item.has_bid && !item.is_highest_bidder) tell(item, AuctionItemType.BidOvertaken);
      else if (isNew && !type2_bool && this.isMyConcernItem(item)) tell(item, AuctionItemType.MyConcern);
    }
    return [...notices.values()];
  }
}

export const auctionMgr = AuctionMgr.instance;
