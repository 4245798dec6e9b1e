import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { elementDots } from './elementDots';
import { elements } from './elements';
import { relics } from './relics';
import { runeDots } from './runeDots';
import { runes } from './runes';
import { soulCardDots } from './soulCardDots';
import { soulCards } from './soulCards';
import { DEFIND_TYPES1, DEFIND_TYPES2, isDefendType1, isDefendType2, suits } from './suits';
import { upgradeDots } from './upgradeDots';
import { equipment } from './WornEquipment';

/** All that the game asks about equipment. Only what the server says changes it. */
export const EquipmentManager = {
  instance: Object.assign(equipment, {
    ...suits,
    ...relics,
    ...runes,
    ...soulCards,
    ...elements,
    // Whether something can be done now
    ...upgradeDots,
    ...runeDots,
    ...soulCardDots,
    ...elementDots,
  }),

  // Slots that belong together
  WEAPON_TYPES: StdItemType.WEAPON_BAG_TYPES,
  DEFIND_TYPES1,
  DEFIND_TYPES2,
  DEFIND_TYPES3: StdItemType.GOD_BAG_TYPES,
  isDefendType1,
  isDefendType2,
};
