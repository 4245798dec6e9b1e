/*
 * Shows a pet that can be handed over for a star, with its name, level, stars and the talents it
 * has learnt, on top of what PetCell draws.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { BESIDE, type CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { PetRecord } from '../model/PetDataManager';
import { PetCell } from './PetCell';
import type { PetTalentCell } from './PetTalentCell';
import { showHead } from './petLooks';

/** A pet that may be given for a star. What it has learnt would be lost. */
export class PetStarUpCell extends PetCell {
  nameLab!: Label;
  stars!: CollectionStarCell;
  talents: PetTalentCell[] = [];

  override UpdateItem(pet: PetRecord, index = 0): void {
    super.UpdateItem(pet, index);
    showHead(this.icon, pet.id);
    this.nameLab.string = `${CFG_PetConfig.getOrNull(pet.id)?.name ?? ''} ${pet.level}级`;
    this.stars.UpdateStar(pet.star, BESIDE, false);
    // Unlearnt talents are dropped before the cells are filled, so no gaps appear: levels 3, 0, 5
    // fill the first two cells with 3 and 5 and hide the others.
    const learnt = pet.talents.filter(({ level }) => level > 0);
    this.talents.forEach((cell, i) => {
      cell.node.active = i < learnt.length;
      if (learnt[i]) cell.initView(learnt[i]);
    });
  }
}
