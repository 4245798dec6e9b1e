import { App } from '../../../App';
import { ViewId } from '../../../config/ViewConst';
import type { Feature } from '../../Feature';
import { PetAdventrueDataManager } from './model/PetAdventrueDataManager';
import { receiveAdventures } from './model/receiveAdventures';

/** The trips on which pets go by themselves, and those who rob them there. */
export const petAdventure = {
  managers: { PetAdventrueDataManager: () => PetAdventrueDataManager.instance },
  receives: { PetAdventrue103: receiveAdventures },
  // Also when the fight was over before the page had loaded its ground: there is no other way back.
  hears: {
    PET_BATTLE_RESULT_CHANGE: ({ win }) =>
      App.ViewManager.show(win === 1 ? ViewId.PET_WIN_VIEW : ViewId.PET_FAIL_VIEW, undefined),
  },
  forgets: { 'PetAdventrueDataManager.clear': () => PetAdventrueDataManager.instance.clear() },
} satisfies Feature;
