/*
 * Draws one row of the attack mode list. UpdateItem sets the picture and leaves the label to
 * UpdateSelectionUI, which picks one of the entry's two texts and so also serves when only the
 * selection changes.
 */
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import type { PkModeEntry } from '../model/pkModes';

const FIRST_PICTURE = 65;

/** An attack mode in its list. */
export class TabPKItem extends ItemBase<PkModeEntry> {
  lab!: RichTextEx;
  icon!: ResSprite;

  override UpdateItem(entry: PkModeEntry, index = 0): void {
    super.UpdateItem(entry, index);
    // A fourth element of 2 gives icon_zjm_067.
    this.icon.setSpriteFrame(`${Bundles.MAIN_UI}mainUI2`, `icon_zjm_0${FIRST_PICTURE + entry[3]}`);
    this.UpdateSelectionUI();
  }

  override UpdateSelectionUI(): void {
    super.UpdateSelectionUI();
    if (this.mData) this.lab.string = this.mData[this.mIsSelected ? 1 : 2];
  }
}
