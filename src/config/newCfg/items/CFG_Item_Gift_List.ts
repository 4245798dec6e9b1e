/*
 * Groups the gift rows by gift id at first use, then answers lists, weight sums and picks by index
 * from those groups.
 */
import { CFG_Item_Gift } from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** What gifts hold. */
export class CFG_Item_Gift_List extends CFG_Item_Gift {
  private static readonly gifts = once(() => groupBy(CFG_Item_Gift_List.getList(), ({ id }) => id));

  static getCfgById(gift: number): readonly CFG_Item_Gift_List[] {
    return CFG_Item_Gift_List.gifts().get(gift) ?? [];
  }

  /**
   * The sum starts at 0, so a gift without rows weighs 0.
   */
  static getTotalWeight(gift: number): number {
    return CFG_Item_Gift_List.getCfgById(gift).reduce((sum, { weight }) => sum + weight, 0);
  }

  static getCfgByIndex(gift: number, index: number): CFG_Item_Gift_List | null {
    return CFG_Item_Gift_List.getCfgById(gift).find((row) => row.index === index) ?? null;
  }
}
