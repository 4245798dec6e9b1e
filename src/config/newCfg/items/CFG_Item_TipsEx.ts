import { CFG_Item_Tips } from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** Items whose tip shows a model. */
export class CFG_Item_TipsEx extends CFG_Item_Tips {
  private static readonly byItem = once(() => groupBy(CFG_Item_TipsEx.getList(), ({ id }) => id));

  /** Of several rows of an item, the first. */
  static getCfg(item: number): CFG_Item_TipsEx | null {
    return CFG_Item_TipsEx.byItem().get(item)?.[0] ?? null;
  }
}
