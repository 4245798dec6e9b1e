/*
 * Fills two lists once when the view starts: the cells of the parts, and the skills straight from
 * their configuration table.
 */
import { CFG_SoulGodSkill } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SoulGodEquipItemsEx } from '../../../../config/newCfg/equipment/CFG_SoulGodEquipItemsEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { CellRow } from '../../../component/lists/CellRow';
import type { GodGearItem } from './GodGearItem';

/** All skills of the suit, under its parts. */
export class GodGearSkillView extends PlainView {
  parts!: CellRow<GodGearItem>;
  skills!: VirtualViewList<CFG_SoulGodSkill>;

  protected override start(): void {
    // The part number is the row's id, not the cell's position, so the order of the table need not
    // match it.
    this.parts.fill(CFG_SoulGodEquipItemsEx.getList(), (cell, { id }) => cell.refreshItem(id));
    this.skills.ShowData(CFG_SoulGodSkill.getList());
  }
}
