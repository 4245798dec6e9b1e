/*
 * Fills a list cell with the frame, icon and element of one pet kind, leaving the choice of each
 * picture to the helpers that petLooks shares between the pet views.
 */
import type { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showKind, showPetElement } from './petLooks';

/** A kind of pet. */
export class PetWishCell extends ItemBase<CFG_PetConfig> {
  frame!: ResSprite;
  icon!: ResSprite;
  element!: ResSprite;

  override UpdateItem(kind: CFG_PetConfig, index = 0): void {
    super.UpdateItem(kind, index);
    showKind(this.frame, this.icon, kind);
    showPetElement(this.element, kind);
  }
}
