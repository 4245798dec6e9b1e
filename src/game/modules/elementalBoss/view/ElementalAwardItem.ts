/*
 * Fills one reward cell: the award becomes a bag item for the icon, and the badge is drawn from
 * the award itself.
 */
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { showBadge } from '../../commonComp/cells/showBadge';
import { itemsOf } from '../../shop/model/awards';

/** Something that an invader leaves behind. What comes only perhaps says so. */
export class ElementalAwardItem extends BComponent {
  item!: bagItem;
  tipsbg!: ResSprite;
  tipsLab!: Label;

  show(award: BadgeReward): void {
    const [item] = itemsOf([award]);
    // If the award yields no item, the icon keeps what it had, but the badge is still set.
    if (item) this.item.initForShow(item, true);
    showBadge(this.tipsbg, this.tipsLab, award);
  }
}
