import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showPicture } from '../../commonComp/showItem';

/** One thing that a donation brings. */
export class DonateDescItem extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  countLab!: Label;

  setData(award: RewardEntry | undefined): void {
    const item = award && GlobalFunc.parseItem(0, award.type, award.count);
    this.node.active = !!item;
    if (!item) return;
    showPicture(this.icon, item);
    this.nameLab.string = item.getName();
    this.countLab.string = `+${item.count}`;
  }
}
