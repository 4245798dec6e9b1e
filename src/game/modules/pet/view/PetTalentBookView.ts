/*
 * Lists the configured talents in their sort order, each as a talent of level 10.
 */
import { CFG_PetTalent } from '../../../../config/autoCFG/ConfigInterface';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { PetTalent } from '../model/PetDataManager';

const SHOWN_LEVEL = 10;

/** Everything that pets may learn. */
export class PetTalentBookView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;
  list!: VirtualViewList<PetTalent>;

  protected override start(): void {
    // Copied before sorting, because sort works in place and would otherwise reorder the list that
    // the config hands out.
    const rows = [...CFG_PetTalent.getList()].sort((a, b) => a.sort - b.sort);
    this.list.ShowData(rows.map(({ id }) => ({ id, level: SHOWN_LEVEL })));
  }
}
