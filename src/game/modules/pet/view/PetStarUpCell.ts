import type { PetRecord } from '../model/PetDataManager';
import { PetCell } from './PetCell';
import type { PetTalentCell } from './PetTalentCell';

/** A pet that may be given for a star. What it has learnt would be lost. */
export class PetStarUpCell extends PetCell {
  talents: PetTalentCell[] = [];

  override UpdateItem(pet: PetRecord, index = 0): void {
    super.UpdateItem(pet, index);
    const learnt = pet.talents.filter(({ level }) => level > 0);
    this.talents.forEach((cell, i) => {
      cell.node.active = i < learnt.length;
      if (learnt[i]) cell.initView(learnt[i]);
    });
  }
}
