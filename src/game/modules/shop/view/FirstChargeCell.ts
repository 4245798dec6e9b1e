/*
 * Draws the main reward of a day in large, its light and its name both following the grade of the
 * item. The cell doesn't handle taps itself: its owner calls showTips, which works from the reward
 * last given to UpdateItem.
 */
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';
import { largePicture } from '../../bag/model/itemPictures';
import { showBadge } from '../../commonComp/cells/showBadge';
import { itemsOf } from '../model/awards';

/** A reward large in its light, with its name, and a badge for what is special about it. */
export class FirstChargeCell extends ItemBase<BadgeReward> {
  light!: Node;
  picture!: ResSprite;
  nameLab!: QualityLabel;
  countLab!: Label;
  tipsbg!: ResSprite;
  tipsLab!: Label;

  override UpdateItem(reward: BadgeReward, index = 0): void {
    super.UpdateItem(reward, index);
    // Only the first item counts, even if the reward unfolds into more.
    const [item] = itemsOf([reward]);
    // Set both ways, so that a cell hidden by an empty reward comes back with the next one.
    this.node.active = !!item;
    if (!item) return;
    const grade = item.getQuality();
    this.light.color = ColorUtils.getColorByQuality(grade);
    this.picture.setSpriteFrame(largePicture(item));
    this.nameLab.setName2(item.getName(), grade);
    this.countLab.string = item.count > 1 ? `x${item.count}` : '';
    showBadge(this.tipsbg, this.tipsLab, reward);
  }

  showTips(): void {
    // The item is made anew from the stored reward; the cell's own node goes along with it.
    if (this.mData) GlobalFunc.showItemTips(itemsOf([this.mData])[0], this.node);
  }
}
