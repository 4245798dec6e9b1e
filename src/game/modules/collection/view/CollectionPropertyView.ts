import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { AttrComp } from '../../commonComp/attributes/AttrComp';
import { growthTotals } from '../model/growthTotals';

interface Opening {
  /** 0 collectibles, 1 costumes, 2 mounts, 3 pets, 4 runes, 5 soul cards, 6 gems, 7 god gear. */
  readonly type: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.COLLECTIONPROPERTY_VIEW]: Opening;
  }
}

/** What one way of growing gives the hero altogether. */
export class CollectionPropertyView extends BaseView<Opening> {
  list!: VirtualViewList;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const totals = growthTotals(this.viewData.type);
    this.list.SetCallbacks({
      onItemUpdate: (cell, i) => cell.getComponent(AttrComp)!.initAttr(totals[i]!.type, totals[i]!.value),
    });
    this.list.ReloadData(totals.map(() => ''));
  }
}
