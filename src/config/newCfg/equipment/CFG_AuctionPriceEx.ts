import { CFG_AuctionPrice, CFG_Item_Int } from '../../autoCFG/ConfigInterface';

/** What the price of a piece of equipment depends on. */
interface AuctionItem {
  readonly id: number;
  readonly itemQuality: number;
  readonly blessLv: number;
  readonly suitId: number;
}

// Where the rows of each part of the price begin.
const LEVEL = 10000;
const QUALITY = 20000;
const BLESSING = 30000;
const SUIT = 40000;

const CHEAPEST = 0.3;
const DEAREST = 3;

/** What things are worth in the auction. */
export class CFG_AuctionPriceEx extends CFG_AuctionPrice {
  /** The usual price in both currencies of the auction. An item without a level is priced by everything else. */
  static getAuctionPriceRange({ id, itemQuality, blessLv, suitId }: AuctionItem): [number, number] {
    const level = CFG_Item_Int.getOrNull(id)?.conds?.[0]?.value ?? 0;
    const prices = [LEVEL + level, QUALITY + itemQuality, BLESSING + blessLv, SUIT + suitId].map(
      (row) => CFG_AuctionPriceEx.getOrNull(row)?.price ?? [],
    );
    const sum = (currency: number): number => prices.reduce((total, price) => total + (price[currency] ?? 0), 0);
    return [sum(0), sum(1)];
  }

  /** Between which prices the item may be offered. */
  static getPriceByType(item: AuctionItem, currency: 0 | 1): [lowest: number, highest: number] {
    const price = CFG_AuctionPriceEx.getAuctionPriceRange(item)[currency];
    return [Math.max(1, Math.floor(price * CHEAPEST)), price * DEAREST];
  }
}
