/*
 * Builds the attribute list once, on start: rows of the table are grouped by attrType, the groups
 * run from the lowest type up, and the rows in a group follow attrSort.
 */
import { CFG_PropId } from '../../../../config/autoCFG/ConfigInterface';
import { groupBy } from '../../../../config/newCfg/groupBy';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { heightsOf, type PropertyGroup } from '../../commonComp/attributes/PropertyCell';

/** All attributes of the hero, group by group. */
export class PropertyView extends PlainView {
  depotScrollView!: VirtualViewList<PropertyGroup>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    // A row without attrType counts as 0 and drops out here, so the same default in the grouping
    // below makes no group 0.
    const rows = CFG_PropId.getList().filter(({ attrType = 0 }) => attrType > 0);
    const groups = [...groupBy(rows, ({ attrType = 0 }) => attrType)]
      .sort(([a], [b]) => a - b)
      .map(([, typeList]) => ({ typeList: typeList.sort((a, b) => a.attrSort - b.attrSort) }));
    this.depotScrollView.ShowData(groups);
    this.depotScrollView.UpdateDataSource(
      groups.map(() => ''),
      heightsOf(groups),
      true,
    );
  }
}
