import type { EquipmentData } from '../../equipment/model/EquipmentData';
import type { VoItemData } from './VoItemData';

/** Lists that the player can narrow down, each by two choices. */
export enum FilterType {
  Weapon = 1,
  Defence = 2,
  Relic = 3,
  SoulCard = 4,
  SoulCardRecycle = 5,
}

/**
 * What bags and item cells ask of features beside them. Each feature puts its answers here at the start of the game; until
 * then the player wears nothing and has chosen no filter.
 */
export const neighbours = {
  // Equipment
  getWearEqDataByType: (_kind: number): EquipmentData | null => null,
  /** The ids of the two choices; 0 is all. */
  getFilterTypeList: (_list: FilterType): readonly { readonly id: number }[] => [],
  /** Key of the piece that was taken off last. */
  getLastOffSeries: (): string | null => null,
  /** A relic came into the bag. If the player has just exchanged it, he is told what the exchange changes. */
  relicArrived: (_relic: VoItemData): void => {},
};
