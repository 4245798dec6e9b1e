import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { CostEntry, CostList } from '../../../src/config/struct/cells';

/** What is missing of these, the kind before them pays. The client has asked the player whether it may. */
const BOUND: readonly Prop[] = [Prop.BindDomain, Prop.BindStarCoin, Prop.Spark_Energy];

/** What a price takes away, one entry for each kind of goods. Null if something is missing. */
export function settle(
  price: CostList,
  times: number,
  countOf: (goods: CostEntry) => number,
): readonly CostEntry[] | null {
  const due = new Map<string, CostEntry>();
  const add = (goods: CostEntry, count: number): void => {
    const key = `${goods.type} ${goods.id}`;
    due.set(key, { ...goods, count: count + (due.get(key)?.count ?? 0) });
  };
  for (const goods of price) add(goods, goods.count * times);
  for (const goods of [...due.values()]) {
    const missing = goods.count - countOf(goods);
    if (missing <= 0 || !BOUND.includes(goods.type)) continue;
    add(goods, -missing);
    add({ ...goods, type: goods.type - 1 }, missing);
  }
  const all = [...due.values()].filter(({ count }) => count);
  return all.every((goods) => goods.count <= countOf(goods)) ? all : null;
}
