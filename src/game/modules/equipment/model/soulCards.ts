import { App } from '../../../../App';
import { CFG_SoulCardGridCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { EquipmentData } from './EquipmentData';
import { type Place, placeFor } from './placeFor';
import { equipment } from './WornEquipment';

// Cards have six places, from 1. Among all that is worn, the first of them is slot 16.

export const slotOf = (place: number): number => StdItemType.SOUL_CARD_BAG_TYPES[0]! + place - 1;
const places = (): number[] => CFG_SoulCardGridCfg.getList().map(({ id }) => id);

export const cardIn = (place: number): EquipmentData | null => equipment.getWearEqDataByType(slotOf(place));
export const isPlaceOpen = (place: number): boolean =>
  NumberUtils.getIdxState(App.acModel?.soulCardUnlockFlag ?? 0, place - 1);

export const soulCards = {
  /** Each card is worn once: the place where it is, or 0. */
  getSameSoulCardPos(itemId: number): number {
    return places().find((place) => cardIn(place)?.itemConfigId === itemId) ?? 0;
  },

  getNextSoulCardPos(): Place {
    return placeFor(places(), isPlaceOpen, (place) => cardIn(place) !== null);
  },

  /** How many of the worn cards have this damage type. */
  getSoulCardSameSuitCunt(damageType: number): number {
    return equipment.wornIn(StdItemType.SOUL_CARD_BAG_TYPES).filter(({ attrType }) => attrType === damageType).length;
  },
};
