/*
 * Fills the pet manager and the player's properties with a fixed set of pets, and offers opening
 * data for each pet view. Views that need pets go through filled, which calls fillPets when the
 * example is opened and hands over pet 1. The adventure examples build on the same set.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { MIDDLE } from '../../component/examples';
import { type PetRecord, petDataManager as pets } from './model/PetDataManager';

/**
 * One entry for each kind; the index plus 1 is both the pet's number and its kind.
 */
const STARS = [5, 4, 3, 3, 2, 2, 1, 1, 1];
const FOX = 1;
const PHOENIX = 6;

/** Nine kinds, and a second fox. Three of them fight. */
export function fillPets(): PetRecord {
  const talents = [
    { id: 5, level: 8 },
    { id: 4, level: 5 },
    { id: 3, level: 3 },
  ];
  // Levels fall by 4 with the number: pet 1 has 38, pet 9 has 6, pet 10 has 2. Pet 10 lies beyond
  // STARS and gets 1 star.
  const pet = (serise_id: number, id: number) => ({
    serise_id,
    id,
    level: 42 - 4 * serise_id,
    star: STARS[serise_id - 1] ?? 1,
    skill_lvs: [4, 3, 2, 1],
    talents,
    last_refine: [],
    last_refine_flag: 0,
  });
  // The properties come before the pets, because updatePetData reads them to find each pet's
  // place.
  const hero = App.acModel;
  hero?.setPropValue(Prop.CREATURE_LEVEL, 38);
  // Pet 1 becomes the main one and pet 2 the first assistant.
  [Prop.MainBattlePet, Prop.AuxiliaryBattlePet_1].forEach((place, i) => hero?.setPropValue(place, i + 1));
  [Prop.SummonPetID_1, Prop.SummonPetID_2, Prop.SummonPetID_3].forEach((place, i) =>
    hero?.setPropValue(place, 3 + 3 * i),
  );
  hero?.setPropValue(Prop.AdventureCoin, 3420);
  // Replacing all keeps repeated calls at the same ten pets. Pet 10 is a fox like pet 1 and has no
  // place in the fight, so the star-up example finds it as material.
  pets.updatePetDataList([...STARS.map((_, i) => pet(i + 1, i + 1)), pet(10, FOX)] as never, true);
  return pets.getPetBySeriseId(1)!;
}

const filled =
  <Data>(make: (pet: PetRecord) => Data): (() => Data) =>
  () =>
    make(fillPets());

export const examples: Examples = {
  [ViewId.PET_VIEW]: filled(() => [0]),
  [`${ViewId.PET_VIEW}#fight` as const]: filled(() => [1]),
  [`${ViewId.PET_VIEW}#summon` as const]: filled(() => {
    // Any wish above 0 also turns off the summon red point.
    App.acModel?.setPropValue(Prop.WishPetID, PHOENIX);
    return [2];
  }),
  [ViewId.PET_ATTR_INFO_VIEW]: filled((petData) => ({ petData, margin: 100, position: MIDDLE })),
  [ViewId.PET_ATTR_TIP_VIEW]: filled(() => ({
    data: GlobalFunc.parseItem(2101, Prop.Item, 1)!,
    margin: 100,
    position: MIDDLE,
    isInBag: false,
  })),
  // The tips for skill and talent carry all their data, so the pets needn't be filled.
  [ViewId.PET_SKILL_TIP_VIEW]: () => ({ skillId: 501, level: 3, margin: 100, position: MIDDLE }),
  [ViewId.PET_TALENT_TIP_VIEW]: () => ({ TalentInfo: { id: 5, level: 8 }, margin: 100, position: MIDDLE }),
  [ViewId.PET_GET_POPUP]: filled((pet) => ({ newPetData: pet, oldPetData: { ...pet, star: 4, talents: [] } })),
  [ViewId.PET_LEVEL_UP_POP_UP]: filled((petData) => ({
    petData,
    list: [{ type: 1, value: 100, nextValue: 120, isShowNext: true }],
  })),
  [ViewId.PET_RESET_VIEW]: filled((petData) => ({ petData, isReset: true })),
  [ViewId.PET_REFINE_VIEW]: filled((petData) => ({ petData })),
  [ViewId.PET_TALENT_BOOK_VIEW]: () => undefined,
  [ViewId.PET_WISH_SET_VIEW]: () => ({ petId: PHOENIX }),
  [ViewId.PET_UPSTAR_COST_VIEW]: filled((pet) => ({
    list: pets.getPetsByIdAndExcludeSeriseId(pet.id, pet.serise_id).map((petData) => ({ petData, isSelected: true })),
    serise_ids: [],
  })),
};
