/*
 * Shows one award of a floor in a list cell. An award that cannot be parsed leaves the cell's item
 * as it was.
 */
import type { CostEntry } from '../../../../config/struct/cells';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { bagItem } from '../../commonComp/cells/bagItem';

/** What a floor may bring. The best of it is marked. */
export class SpacetimeRewardItem extends ItemBase<CostEntry & { readonly show?: number }> {
  cell!: bagItem;

  override UpdateItem(award: CostEntry & { readonly show?: number }, index = 0): void {
    super.UpdateItem(award, index);
    const item = GlobalFunc.parseItem(award.id, award.type, award.count);
    if (item) this.cell.initForShow(item, true);
    // Set for both outcomes, so a row that gets another award does not keep the old mark.
    this.cell.showPrimeTag(award.show === 1);
  }
}
