/*
 * Looks up the sources of a material by id and type and hands them to a virtual list, then fills
 * in the name and picture of the material itself.
 */
import { CFG_MaterialItemEx } from '../../../../config/newCfg/items/CFG_MaterialItemEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { MaterialSource } from './GetMaterialCell';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MATERIALGET_WIN]: Material;
  }
}
interface Material {
  readonly id: number;
  /** The property that it is paid in. */
  readonly type: number;
}

/** The player lacks a material: shows it, and all places where it can be had. */
export class MaterialGetWin extends BaseView<Material> {
  override showMask = true;
  override canClickBgClose = true;

  list!: VirtualViewList<MaterialSource>;
  qualityLab!: QualityLabel;
  bagItem!: bagItem;

  protected override start(): void {
    const { id, type } = this.viewData;
    const sources = CFG_MaterialItemEx.getInfo(id, type);
    // Without any source there is nothing to offer, so the window closes itself before showing
    // anything in the list.
    if (!sources?.length) return this.close();
    // A copy keeps the list from reordering or shortening the array that belongs to the tables;
    // the entries themselves are shared.
    this.list.ShowData([...sources]);
    const item = GlobalFunc.parseItem(id, type, 0);
    // The list is already filled here, so an item that can't be parsed costs only the name and the
    // picture.
    if (!item) return;
    this.qualityLab.setName(item.getName(), item.itemQuality);
    this.bagItem.initForShow(item, true);
  }
}
