/*
 * Fills one row with the icon, name and amount of a reward, which it first turns from a config
 * entry into an item.
 */
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showPicture } from '../../commonComp/cells/showItem';

/** One thing that a donation brings. */
export class DonateDescItem extends ItemBase<RewardEntry> {
  icon!: ResSprite;
  nameLab!: Label;
  countLab!: Label;

  override UpdateItem(award: RewardEntry, index = 0): void {
    super.UpdateItem(award, index);
    const item = GlobalFunc.parseItem(0, award.type, award.count);
    // An entry that gives no item leaves the row as it was. Otherwise a count of 20 reads +20.
    if (!item) return;
    showPicture(this.icon, item);
    this.nameLab.string = item.getName();
    this.countLab.string = `+${item.count}`;
  }
}
