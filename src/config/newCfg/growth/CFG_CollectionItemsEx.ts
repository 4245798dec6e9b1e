/*
 * Finds a collectible by its item id through a map made from the rows of the table.
 */
import { CFG_CollectionItems } from '../../autoCFG/ConfigInterface';
import { once } from '../once';

/** Collectibles. */
export class CFG_CollectionItemsEx extends CFG_CollectionItems {
  /**
   * Of several rows with one itemId, the last stays.
   */
  private static readonly byItem = once(
    () => new Map(CFG_CollectionItemsEx.getList().map((row) => [row.itemId, row] as const)),
  );

  /** By the item that stands for it. */
  static getCollectionItems(itemId: number): CFG_CollectionItemsEx | null {
    return CFG_CollectionItemsEx.byItem().get(itemId) ?? null;
  }
}
