/*
 * Shows one grade as a button and stores it as the bag's choice on a tap. The row calls setData
 * first, because choose writes the bag type and grade kept there; setting selected only passes the
 * mark on to the button.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';

/** Where the choice for a bag is kept. */
export const autoRecKey = (bagType: number): number => Store.Bag_AUTO_REC_1 + bagType;

/** A grade up to which gear falls apart. One of its row is on. */
export class BagAutoRecToggle extends BComponent {
  btn!: UIButton;
  nameLab!: Label;
  private bagType = 0;
  private quality = 0;

  protected override onLoad(): void {
    this.btn.setOnClick(this.choose, this);
  }

  setData(bagType: number, quality: number): void {
    this.bagType = bagType;
    this.quality = quality;
    // 0 or less is the choice to keep everything; a grade of 3 takes its name from item_quality_3.
    const isNone = quality <= 0;
    this.nameLab.string = isNone ? '不自动分解' : `${App.getLanCustom(`item_quality_${quality}`)}及以下`;
    this.nameLab.node.color = isNone ? ColorUtils.GRAY1 : ColorUtils.getColorByQuality(quality);
  }

  set selected(isSelected: boolean) {
    this.btn.checked = isSelected;
  }

  private choose(): void {
    // A bag has one key with one number, so this replaces the earlier choice.
    Store.setItemServer(autoRecKey(this.bagType), this.quality, StoreType.int4);
  }
}
