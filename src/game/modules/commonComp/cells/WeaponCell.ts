/*
 * Shows a weapon as a quality frame with its picture. Filling goes through `UpdateItem`, and a
 * later tap opens a tip beside the cell from the data held at that moment.
 */
import { ViewId } from '../../../../config/ViewConst';
import { showBeside } from '../../../../manager/global/showBeside';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CELLS, cellFrame } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';

/** A weapon that can be drawn. A tap tells more about it. */
export class WeaponCell extends ItemBase<VoItemData> {
  bg!: ResSprite;
  img!: ResSprite;
  Btn!: UIButton;

  protected override onLoad(): void {
    // Set once: `showTip` reads `mData` when tapped, so a cell filled with another weapon needs no
    // new handler.
    this.Btn.setOnClick(this.showTip, this);
  }

  override UpdateItem(weapon: VoItemData, index = 0): void {
    super.UpdateItem(weapon, index);
    this.bg.setSpriteFrame(CELLS, cellFrame(weapon.itemQuality));
    this.img.setSpriteFrame(Bundles.EQUIPMENT + weapon.itemIcon);
  }

  private showTip(): void {
    const { mData: data } = this;
    // A tap on a cell without data does nothing.
    if (data) showBeside(this.node, ViewId.EQUIPMENT_TIP_VIEW, { data, isInBag: false });
  }
}
