import { CFG_AuctionPrice, CFG_Item_Int } from '../../autoCFG/ConfigInterface';
import { priceLimits, priceRows } from './auctionPrice';

/** What the price of a piece of equipment depends on. */
interface AuctionItem {
  readonly id: number;
  readonly itemQuality: number;
  readonly blessLv: number;
  readonly suitId: number;
}

/** What things are worth in the auction. */
export class CFG_AuctionPriceEx extends CFG_AuctionPrice {
  /** The usual price in both currencies of the auction. An item without a level is priced by everything else. */
  static getAuctionPriceRange({ id, itemQuality, blessLv, suitId }: AuctionItem): [number, number] {
    const level = CFG_Item_Int.getOrNull(id)?.conds?.[0]?.value ?? 0;
    const prices = priceRows(level, itemQuality, blessLv, suitId).map(
      (row) => CFG_AuctionPriceEx.getOrNull(row)?.price ?? [],
    );
    const sum = (currency: number): number => prices.reduce((total, price) => total + (price[currency] ?? 0), 0);
    return [sum(0), sum(1)];
  }

  /** Between which prices the item may be offered. */
  static getPriceByType(item: AuctionItem, currency: 0 | 1): [lowest: number, highest: number] {
    return priceLimits(CFG_AuctionPriceEx.getAuctionPriceRange(item)[currency]);
  }
}
