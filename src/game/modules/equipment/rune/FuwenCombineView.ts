import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/bagItem';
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
export class FuwenCombineView extends BaseView<Merging> {
  list!: VirtualViewList<VoItemData>;
  btnOk!: UIButton;
  btnCancel!: UIButton;
  empty!: Node;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { dataList } = this.viewData;
    const runes = dataList.toSorted((a, b) => b.quality - a.quality);
    this.empty.active = !runes.length;
    for (const { node } of [this.btnOk, this.btnCancel]) node.active = !!runes.length;
    this.list.SetCallbacks({
      onItemUpdate: (node) => {
        const cell = node.getComponent(bagItem)!;
        cell.initForShow(cell.mData!, true);
      },
    });
    this.list.ShowData(runes.map((rune) => runeItem(rune, rune.count)));
    this.btnCancel.setOnClick(this.close, this);
    this.btnOk.setOnClick(() => {
      Equip9.sendFuWenCombine(dataList);
      this.close();
    }, this);
  }
}
