/*
 * Draws one of a day's lesser rewards: its first item in a small cell, and its badge beside it. It
 * keeps nothing between calls, so show can be repeated with another reward.
 */
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { showBadge } from '../../commonComp/cells/showBadge';
import { itemsOf } from '../model/awards';

/** What else a day brings, small, with its badge. */
export class FirstChargeItem extends BComponent {
  item!: bagItem;
  tipsbg!: ResSprite;
  tipsLab!: Label;

  show(reward: BadgeReward): void {
    const [item] = itemsOf([reward]);
    // A reward without an item hides only the cell; the badge is still brought up to date.
    this.item.node.active = !!item;
    if (item) this.item.initForShow(item, true);
    showBadge(this.tipsbg, this.tipsLab, reward);
  }
}
