/*
 * Lists the pieces of one element that can be combined and sends them off together. start asks for
 * the pieces once, and offer receives both the list and the request to make.
 */
import type { Label } from '../../../../engine/components/Label';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { CombineAllView } from '../../commonComp/growth/CombineAllView';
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
export class ElementCombineView extends CombineAllView<Combining> {
  descLab!: Label;
  /** Where to get more. */
  btnGo!: UIButton;
  override showMaskTips = false;

  protected override start(): void {
    const { elementType } = this.viewData;
    // The highest stage comes first.
    const pieces = findCanCombine(elementType).sort((a, b) => b.stageLv - a.stageLv);
    this.descLab.string = `以下元素装备将合成更高等阶的装备，将合成(${madeOf(pieces)}/${mostCombined()})个装备`;
    // Taken from the pieces on show, so the request names exactly those, even if the bag changes
    // while the view is open.
    const keys = pieces.map(({ series }) => series);
    this.offer(pieces, () => Equip9.sendElementEquipCombine(elementType, keys));
    this.btnGo.setOnClick(this.close, this);
  }
}
