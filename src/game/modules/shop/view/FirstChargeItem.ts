import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { bagItem } from '../../commonComp/bagItem';
import { itemsOf } from '../model/awards';
import { showBadge } from './FirstChargeCell';

/** What else a day brings, small, with its badge. */
export class FirstChargeItem extends BComponent {
  item!: bagItem;
  tipsbg!: ResSprite;
  tipsLab!: Label;

  show(reward: BadgeReward, isTaken: boolean): void {
    const [item] = itemsOf([reward]);
    this.item.node.active = !!item;
    if (item) this.item.initForShow(item, true);
    this.item.setSelectMask(isTaken);
    showBadge(this.tipsbg, this.tipsLab, reward);
  }
}
