import type { Node } from '../../../../engine/node/Node';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PetRecord } from '../model/PetDataManager';
import { PetCell } from './PetCell';

/** A pet that can be sent, unless it is away. */
export class PetSelectCell extends PetCell {
  away!: Node;

  override UpdateItem(pet: PetRecord, index = 0): void {
    super.UpdateItem(pet, index);
    this.away.active = trips.isDeployPet(pet.serise_id);
  }
}
