/*
 * Brings the server's news of pets into the pet manager and picks the events and popup that suit
 * the reason given. The manager is changed first, since the popup looks its record up there. Each
 * non-empty update ends with the event on which the red dots of pets depend.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { type PetRecord, petDataManager as pets } from './PetDataManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** Without the old record it is a new pet, else it has gained a star. */
    [ViewId.PET_GET_POPUP]: { readonly newPetData: PetRecord; readonly oldPetData: PetRecord | null };
  }
}

/** Why the server tells of pets. */
enum News {
  All = 1,
  Summoned = 2,
  Level = 3,
  Star = 4,
  Refined = 6,
  Answered = 7,
  Given = 8,
}

const announce = (number: number, oldPetData: PetRecord | null): void => {
  const newPetData = pets.getPetBySeriseId(number);
  if (newPetData) App.ViewManager.show(ViewId.PET_GET_POPUP, { newPetData, oldPetData });
};

export const receivePets = (): Receivers<19> => ({
  s_pet_update_1({ pet_info: list, type }) {
    // An empty list ends here without any event. When several pets come, the popup and the level
    // event concern the first alone.
    const first = list[0]?.serise_id;
    if (first === undefined) return;
    // A missing reason, sent as 0, counts as the full list.
    const news = type || News.All;
    if (news === News.All) pets.updatePetDataList(list, true);
    else if (news === News.Summoned || news === News.Given) {
      pets.updatePetDataList(list);
      App.EventManager.emitEvent(GameEvent.PET_SUMMON_UPDATE);
      announce(first, null);
    } else {
      // The old record must be fetched before the merge, for the popup sets it beside the new one
      // to show the gained star.
      const before = pets.getPetBySeriseId(first);
      pets.partialUpdatePetDataList(list);
      if (news === News.Star) {
        App.EventManager.emitEvent(GameEvent.PET_SERISE_UPDATE, []);
        announce(first, before);
      } else if (news === News.Refined || news === News.Answered)
        App.EventManager.emitEvent(GameEvent.PET_REFINE_UPDATE, true);
      else App.EventManager.emitEvent(GameEvent.PET_INFO_UPDATE);
      // A level change raises two events: the general one above, then this one with the number of
      // the pet.
      if (news === News.Level) App.EventManager.emitEvent(GameEvent.PET_LEVEL_UPDATE, first);
    }
    App.EventManager.emitEvent(GameEvent.PET_PAGERED_UPDATE);
  },
  s_pet_remove_2({ remove_serise: numbers }) {
    if (!numbers.length) return;
    pets.removePets(numbers);
    App.EventManager.emitEvent(GameEvent.PET_RELEASE, numbers);
  },
});
