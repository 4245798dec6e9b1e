/*
 * Draws one pet of the fight as a small card with its icon, place and level, framed differently
 * when it is the chosen one. Without a pet, or without a configuration for it, the whole cell
 * hides and nothing else is touched.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { PetRecord } from '../model/PetDataManager';
import { PLACE_NAMES, showKind } from './petLooks';

/** One of the pets that come along. */
export class PetPlaceCell extends BComponent {
  btn!: UIButton;
  face!: Sprite;
  icon!: ResSprite;
  placeLab!: Label;
  levelLab!: Label;

  setPet(pet: PetRecord | undefined, isChosen: boolean): void {
    const kind = pet && CFG_PetConfig.getOrNull(pet.id);
    this.node.active = !!kind;
    if (!kind) return;
    this.face.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    showKind(null, this.icon, kind);
    // Places count from 1 and the names from 0, so place 1 takes the first name.
    this.placeLab.string = PLACE_NAMES[pet.place - 1] ?? '';
    this.levelLab.string = `Lv.${pet.level}`;
  }
}
