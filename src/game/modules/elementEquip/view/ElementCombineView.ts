import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { showReward } from '../../commonComp/showReward';
import type { EquipmentData } from '../../equipment/model/EquipmentData';
import { findCanCombine, madeOf, mostCombined } from '../../equipment/model/elementChoices';

interface Combining {
  readonly elementType: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ELEMENT_COMBINE_VIEW]: Combining;
  }
}

/** Shows which pieces of an element will go before all of them are combined. */
export class ElementCombineView extends BaseView<Combining> {
  list!: VirtualViewList<EquipmentData>;
  descLab!: Label;
  empty!: Node;
  btnOk!: UIButton;
  btnCancel!: UIButton;
  btnGo!: UIButton;

  override showMask = true;
  override canClickBgClose = true;
  override showMaskTips = false;

  protected override start(): void {
    const { elementType } = this.viewData;
    const pieces = findCanCombine(elementType).sort((a, b) => b.stageLv - a.stageLv);
    this.descLab.string = `以下元素装备将合成更高等阶的装备，将合成(${madeOf(pieces)}/${mostCombined()})个装备`;
    this.empty.active = !pieces.length;
    for (const { node } of [this.btnOk, this.btnCancel]) node.active = !!pieces.length;
    this.list.SetCallbacks({ onItemUpdate: showReward });
    this.list.ShowData(pieces);
    for (const button of [this.btnCancel, this.btnGo]) button.setOnClick(this.close, this);
    this.btnOk.setOnClick(() => {
      const keys = pieces.map(({ series }) => series);
      Equip9.sendElementEquipCombine(elementType, keys);
      this.close();
    }, this);
  }
}
