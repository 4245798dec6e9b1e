/*
 * Writes owned and needed amounts of one material into one label or two. setData parses the entry,
 * starts the watch on it and draws once; later changes reach refresh through the watch.
 */
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPicture } from '../cells/showItem';
import { AmountWatch, ownedAmount } from './ownedAmount';

/** How many of a material the player has, and how many he needs. */
export class AwardLabelCell extends BComponent {
  icon: ResSprite | null = null;
  labCount: Label | null = null;
  /** For the second number. Without it, both stand in the first label. */
  labMaxCount: Label | null = null;
  voItem: VoItemData | null = null;
  private readonly watch = new AmountWatch(() => this.refresh());

  protected override ended(): void {
    this.watch.stop();
  }

  /** Hidden without data. */
  setData(data: RewardEntry | null | undefined): void {
    this.node.active = !!data;
    if (!data) return;
    this.voItem = GlobalFunc.parseItem(data.id, data.type, data.count, data.quality, data.strong, false);
    if (this.voItem) this.watch.start(this.voItem);
    this.refresh();
  }

  private refresh(): void {
    const item = this.voItem;
    if (!item) return;
    showPicture(this.icon, item);
    const have = ownedAmount(item);
    // While the owned amount is null the texts stay as they were, but the picture is already set.
    if (have === null || !this.labCount) return;
    // With 3 owned of 5 needed, a single label reads "3/5"; with two, the first reads "3" and the
    // second "/5". Only the first is coloured, here red, and green from 5 on.
    this.labCount.string = this.labMaxCount ? `${have}` : `${have}/${item.count}`;
    this.labCount.node.color = have >= item.count ? ColorUtils.GREEN : ColorUtils.RED;
    if (this.labMaxCount) this.labMaxCount.string = `/${item.count}`;
  }
}
