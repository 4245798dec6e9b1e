import type { Feature } from '../../Feature';
import { PetDataManager } from './model/PetDataManager';
import { receivePets } from './model/receivePets';

/** Pets: they follow their hero and fight at his side. */
export const pet = {
  managers: { PetDataManager: () => PetDataManager.instance },
  receives: { Pet19: receivePets },
  forgets: { 'PetDataManager.destroy': () => PetDataManager.instance.destroy() },
} satisfies Feature;
