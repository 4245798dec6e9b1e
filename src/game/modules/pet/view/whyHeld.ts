import { type Markup, markup } from '../../../../engine/parts/markup';
import { petAdventrueDataManager } from '../model/PetAdventrueDataManager';
import { petDataManager } from '../model/PetDataManager';

/** Why a pet can't be given away now; nothing if it can. */
export function whyHeld(pet: number): Markup | '' {
  if (petDataManager.getPetPlace(pet)) return markup`上阵中的宠物不能放生，请先卸下`;
  return petAdventrueDataManager.isDeployPet(pet) ? markup`探险中的宠物不能放生` : '';
}
