import { type Markup, markup } from '../../../../engine/parts/markup';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';

/** What the abyss keeps when its wayfarer goes on, in a line before the question. Empty if he has taken everything. */
export function leftBehind(): Markup {
  const { length } = BoxBagMgr.instance.getBagItems(BagType.TEMP, BoxBagMgr.instance.curRound);
  return length ? markup`<color=#fb5762>宝箱里还有${length}件没拿，会留在深渊</color>。<br/>` : markup``;
}
