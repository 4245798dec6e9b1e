import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PetRecord } from '../model/PetDataManager';
import { petDataManager } from '../model/PetDataManager';

export const MOST_PETS = 3;

/** Those who are at home first, then the best. */
export function tripPets(): PetRecord[] {
  const isAway = ({ serise_id }: PetRecord): number => Number(trips.isDeployPet(serise_id));
  return petDataManager
    .getPetList()
    .sort((a, b) => isAway(a) - isAway(b) || b.quality - a.quality || a.id - b.id || a.serise_id - b.serise_id);
}
