import type { Node } from '../../../../engine/node/Node';
import type { PetRecord } from '../../pet/model/PetDataManager';
import { PetCell } from '../../pet/view/PetCell';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';

/** A pet that can be sent, unless it is away. */
export class PetSelectCell extends PetCell {
  away!: Node;

  override UpdateItem(pet: PetRecord, index = 0): void {
    super.UpdateItem(pet, index);
    this.away.active = trips.isDeployPet(pet.serise_id);
  }
}
