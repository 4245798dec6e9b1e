/*
 * Lists the attributes that the learned talents give, small talents first and large ones after
 * them. The groups are built once at the start from the present talent level.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_TalentLevelEx } from '../../../../config/newCfg/growth/CFG_TalentLevelEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import { heightsOf, PropertyCell, type PropertyGroup } from '../../commonComp/attributes/PropertyCell';

const [LARGE, SMALL] = [0, 1];

/** What all talents together give. */
export class TalentPropertyView extends PlainView {
  depotScrollView!: VirtualViewList<PropertyGroup>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const level = ownNumber(Prop.TalentLv);
    const groups = [SMALL, LARGE]
      .map((kind) => ({ typeList: CFG_TalentLevelEx.getLearnedAttrs(kind, level) }))
      .filter(({ typeList }) => typeList.length);
    // The callback reads its group by index, so the list needs just one placeholder and one height
    // for each group. It is set before the reload that fills the cells.
    this.depotScrollView.SetCallbacks({
      onItemUpdate: (cell, i) =>
        cell.getComponent(PropertyCell)!.updateContent(groups[i]!, i, true, groups.length === 1),
    });
    this.depotScrollView.ReloadData(
      groups.map(() => ''),
      heightsOf(groups),
    );
  }
}
