// The game doesn't use this: `ShopMgr` knows what was bought.

interface Bought {
  readonly key: number;
  /** How many. */
  readonly value: number;
}
interface ShopRecord {
  readonly shopId: number;
  readonly resetTime: number;
  readonly period: number;
  readonly product: readonly Bought[];
}

/** What the player has bought in one shop since it was last filled up. */
export class TreasureShop {
  readonly shopId: number;
  readonly resetTime: number;
  readonly period: number;
  /** Count by product. */
  readonly products: Map<number, number>;

  constructor({ shopId, resetTime, period, product }: ShopRecord) {
    this.shopId = shopId;
    this.resetTime = resetTime;
    this.period = period;
    this.products = new Map(product.map(({ key, value }) => [key, value]));
  }

  getBuyNum(key: number): number {
    return this.products.get(key) ?? 0;
  }
}

/** The shops that sell for money. */
export class TreasureInfo {
  private readonly shops = new Map<number, TreasureShop>();

  init({ rechargeShops }: { readonly rechargeShops: readonly ShopRecord[] }): void {
    for (const record of rechargeShops) this.shops.set(record.shopId, new TreasureShop(record));
  }
  change({ shopId, product }: { readonly shopId: number; readonly product: Bought }): void {
    this.shops.get(shopId)?.products.set(product.key, product.value);
  }
  getShop(shopId: number): TreasureShop | undefined {
    return this.shops.get(shopId);
  }
}
