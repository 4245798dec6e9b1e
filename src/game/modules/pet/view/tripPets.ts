/*
 * Sorts the player's pets for the choice of who goes on a trip, using one number per pet.
 */
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PetRecord } from '../model/PetDataManager';
import { petDataManager } from '../model/PetDataManager';

export const MOST_PETS = 3;

/**
 * Being at home outweighs quality, quality outweighs id; lower ids, then lower serise_ids, win
 * ties. At home, quality 3, id 12 and serise_id 40 give 102,987,960.
 */
const rank = ({ serise_id, quality, id }: PetRecord): number =>
  (trips.isDeployPet(serise_id) ? 0 : 100_000_000) + 1_000_000 * quality - 1000 * id - serise_id;

/** Those who are at home first, then the best. */
export const tripPets = (): PetRecord[] => petDataManager.getPetList().sort((a, b) => rank(b) - rank(a));
