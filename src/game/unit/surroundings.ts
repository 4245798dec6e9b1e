import type { ItemRecord } from '../../manager/global/ItemRecord';
import type { VoUnit } from './VoUnit';

/** What units need of the map and the bags, which know them. `connectWorld` and `connectBags` put it here. */
export const surroundings = {
  /** In the abyss, the guide arrow of the player turns to this unit. */
  pointAt: (_handler: string): void => {},
  /** A monster or pet has died and faded: it leaves the map for good. */
  bury: (_unit: VoUnit): void => {},
  /** Whether the bag that takes items of this type is full. */
  isBagFull: (_itemType: number): boolean => false,
  /** Free places of a bag. */
  roomIn: (_bag: number): number => Infinity,
  canPutInBag: (_item: ItemRecord): boolean => true,
};
