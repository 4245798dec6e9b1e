/** What the player has bought for money. */
export class RechargeInfo {
  /**
   * A set, so an id that arrives twice is kept once.
   */
  readonly buyProducts = new Set<number>();

  /**
   * Adds to what is already known; only `clear` takes ids out again.
   */
  init({ productIds }: { readonly productIds: readonly number[] }): void {
    for (const id of productIds) this.buyProducts.add(id);
  }
  change({ productId }: { readonly productId: number }): void {
    this.buyProducts.add(productId);
  }
  hasBought(productId: number): boolean {
    return this.buyProducts.has(productId);
  }
  clear(): void {
    this.buyProducts.clear();
  }
}
