/*
 * Shows one CFG_Function row as a list entry, with its name as text and its icon where the row has
 * one.
 */
import type { CFG_Function } from '../../../../config/autoCFG/ConfigInterface';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';

/** A part of the game that comes with an emblem. */
export class UnlockFunBtn extends ItemBase<CFG_Function> {
  icon!: ResSprite;
  nameLab!: RichTextEx;

  override UpdateItem(row: CFG_Function, index = 0): void {
    super.UpdateItem(row, index);
    this.nameLab.string = row.name;
    // Without an icon the path would be the bare prefix, so the sprite is then left as it is.
    if (row.icon) this.icon.setSpriteFrame(Bundles.MODULEICON + row.icon);
  }
}
