/*
 * Puts a localised title over a list of the attributes that BoxBagMgr gathers for the fight bag.
 * They are asked for once, in start, and nothing here asks again while the view is open.
 */
import { App } from '../../../../../App';
import type { AttrEntry } from '../../../../../config/struct/cells';
import type { Label } from '../../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../../component/base/BaseView';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType } from '../../model/grid';

/** All that the fight bag and the bonds between its weapons give. */
export class AbyssPropertyView extends PlainView {
  titleLab!: Label;
  list!: VirtualViewList<AttrEntry>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.titleLab.string = App.getLanCustom('pro_title_4');
    this.list.ShowData(BoxBagMgr.instance.getAllAttrs(BagType.FIGHT));
  }
}
