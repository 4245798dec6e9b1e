import type { Feature } from '../../Feature';
import { PetAdventrueDataManager } from './model/PetAdventrueDataManager';
import { receiveAdventures } from './model/receiveAdventures';

/** The trips on which pets go by themselves, and those who rob them there. */
export const petAdventure = {
  managers: { PetAdventrueDataManager: () => PetAdventrueDataManager.instance },
  receives: { PetAdventrue103: receiveAdventures },
  forgets: { 'PetAdventrueDataManager.clear': () => PetAdventrueDataManager.instance.clear() },
} satisfies Feature;
