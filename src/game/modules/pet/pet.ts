import { CFG_ElixirEx } from '../../../config/newCfg/growth/CFG_ElixirEx';
import { count, dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { PetDataManager } from './model/PetDataManager';
import { receivePets } from './model/receivePets';

/** Of the trainings. */
const PETS = 1;

/** Pets: they follow their hero and fight at his side. */
export const pet = {
  receives: { Pet19: receivePets },
  // biome-ignore format: a table
  dots: () => [
    group('PET_PAGE', 'NAV'),
    group('Pet_NORMAL_RED', 'PET_PAGE'),
    dot('PET_UPDATA', 'Pet_NORMAL_RED', () => PetDataManager.instance.canAllPetUpgrade(),
      ['PET_PAGERED_UPDATE', 'PET_RELEASE', 'ITEM_CHANGE',
        ...props('MainBattlePet', 'AuxiliaryBattlePet_1', 'AuxiliaryBattlePet_2')]),
    group('BLESS_PET_ALL', 'Pet_NORMAL_RED'),
    dot('BLESS_PET', 'BLESS_PET_ALL', (place) => CFG_ElixirEx.checkRedPointByTypeAndId(PETS, place),
      ['ITEM_CHANGE', ...props('PetBlessLevel1', 'PetBlessLevel2', 'PetBlessLevel3', 'PetBlessLevel4')], count(4)),
    dot('PET_BATTLE', 'PET_PAGE', () => PetDataManager.instance.getBattleRedPointAll(),
      ['PET_RELEASE', 'PET_PAGERED_UPDATE', 'CREATE_ROLE_SUCCESS',
        ...props('MainBattlePet', 'AuxiliaryBattlePet_1', 'AuxiliaryBattlePet_2')]),
    dot('PET_SUMMON', 'PET_PAGE', () => PetDataManager.instance.getSummonRedPoint(),
      ['CREATE_ROLE_SUCCESS', ...props('WishPetID')]),
  ],
  forgets: { 'PetDataManager.destroy': () => PetDataManager.instance.destroy() },
} satisfies Feature;
