/*
 * On start it hands its parent class a picture of each rune type with its count, the best quality
 * first, and a callback that sends the merge request.
 */
import { Equip9 } from '../../../net/protocol/Equip9';
import { CombineAllView } from '../../commonComp/growth/CombineAllView';
import type { MergedRunes } from '../model/runes';
import { runeItem } from './FuwenHoleItem';

interface Merging {
  readonly dataList: readonly MergedRunes[];
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.FUWEN_COMBINE_VIEW]: Merging;
  }
}

/** Shows which runes will go before all of them are merged. */
export class FuwenCombineView extends CombineAllView<Merging> {
  protected override start(): void {
    const { dataList } = this.viewData;
    // toSorted makes a copy, so the request below still carries the list in the order in which it
    // was passed.
    const runes = dataList.toSorted((a, b) => b.quality - a.quality);
    this.offer(
      runes.map((rune) => runeItem(rune, rune.count)),
      () => Equip9.sendFuWenCombine(dataList),
    );
  }
}
