import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { EquipmentData } from './EquipmentData';
import { equipment } from './WornEquipment';

const SLOTS = [
  StdItemType.ELEMENT_EQUIP_BAG_PHY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_ICE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_FIRE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_HOLY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_DARK_TYPES,
];

/** Gear of the elements: 1 physical, 2 ice, 3 fire, 4 holy, 5 dark. */
export const elements = {
  getElementPosByType(element: number): readonly number[] {
    return SLOTS[element - 1] ?? [];
  },

  /** The highest stage first. */
  getElementWearedList(element: number): EquipmentData[] {
    return equipment.wornIn(elements.getElementPosByType(element)).sort((a, b) => b.stageLv - a.stageLv);
  },

  /** The slots that a suit would count with a piece in this one, which comes first. */
  getActiveSuitElementEquips(element: number, slot: number, leastStage: number): number[] {
    const others = equipment
      .wornIn(elements.getElementPosByType(element))
      .filter(({ itemType, stageLv }) => itemType !== slot && stageLv >= leastStage);
    return [slot, ...others.map(({ itemType }) => itemType)];
  },

  getEleEquipListByType(slot: number, bag: number): EquipmentData[] {
    return App.UserController.bagInfo.getSortedElementEquips(bag).filter(({ itemType }) => itemType === slot);
  },
};
