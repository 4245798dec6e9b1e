import type { AttrEntry } from '../../../../../config/struct/cells';
import type { VirtualViewList } from '../../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../../component/base/BaseView';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType } from '../../model/grid';

/** All that the fight bag and the bonds between its weapons give. */
export class AbyssPropertyView extends BaseView {
  list!: VirtualViewList<AttrEntry>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.list.ShowData(BoxBagMgr.instance.getAllAttrs(BagType.FIGHT));
  }
}
