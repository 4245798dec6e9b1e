import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { elementDots } from '../equipment/model/elementDots';

/** Equipment of the elements. */
export const elementEquip = {
  // biome-ignore format: a table
  dots: () => [
    group('ELEMENT_EQUIP_ENTRANCE', 'NAV'),
    ...([1, 2, 3, 4, 5] as const).map((element) =>
      dot(`ELEMENT_EQUIP_PAGE_TYPE${element}`, 'ELEMENT_EQUIP_ENTRANCE',
        () => elementDots.checkElementEquipStrongRed(element) || elementDots.checkElementPutonRedPoint(element) ||
          elementDots.checkElementCombineRed(element),
        ['ITEM_CHANGE', 'EQUIPMENT_GRID_STRONG_UPDATE', 'EQUIPMENT_UPDATE', ...props('CREATURE_LEVEL', 'EmblemLevel')])),
    group('ELEMENT_EQUIP_REFINE_RED', 'ELEMENT_EQUIP_ENTRANCE'),
    ...([1, 2, 3, 4, 5, 6] as const).map((element) =>
      dot(`ELEMENT_EQUIP_REFINE_TYPE${element}`, 'ELEMENT_EQUIP_REFINE_RED',
        () => elementDots.checkElementEquipRefineRed(element),
        ['ITEM_CHANGE', ...props('EmblemLevel', 'ElementTemperLv1', 'ElementTemperLv2', 'ElementTemperLv3',
          'ElementTemperLv4', 'ElementTemperLv5', 'ElementTemperLv6')])),
    dot('ELEMENT_EQUIP_SUIT_RED', 'ELEMENT_EQUIP_ENTRANCE', () => elementDots.checkElementAllSuitRed(),
      [...props('ElementEquipUseSuitId'), 'EQUIPMENT_UPDATE', ...props('EmblemLevel')]),
  ],
} satisfies Feature;
