import { UnitAnim } from '../../config/GameDefine';
import type { VoUnit } from './VoUnit';

/** What units ask of the features above them. Each feature puts its answers here. */
export const surroundings = {
  /** In the abyss, the guide arrow of the player turns to this unit. */
  pointAt: (_handler: string): void => {},
  /** The player's side in the campaign; 0 if he has none. */
  campaignCamp: (): number => 0,
  /** A monster or pet has died and faded: it leaves the map for good. */
  bury: (_unit: VoUnit): void => {},
  /** Whether the player has opened a chest of the present run, by its number. */
  isBoxOpened: (_index: number): boolean => false,
  /** Some things give rewards by the clock: what they play now, and the server's time of the next reward. */
  gatherAnimation: (): UnitAnim.idle | UnitAnim.idle2 => UnitAnim.idle,
  nextRewardShowTimeMs: (): number => 0,
  isInMyTeam: (_roleId: number): boolean => false,
  isFriend: (_roleId: number): boolean => false,
  /** Whether the tutorial lets a bar over the player run on while he walks. */
  keepsBar: (): boolean => false,
  /** Whether the bag that takes items of this type is full. */
  isBagFull: (_itemType: number): boolean => false,
};
