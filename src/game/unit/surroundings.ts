import type { VoUnit } from './VoUnit';

/** Somebody has something to say about the player's present task. */
export interface NpcTalk {
  readonly kind: 'accept' | 'commit';
  open(): void;
}

/** What units ask of the features above them. Each feature puts its answers here. */
export const surroundings = {
  /** In the abyss, the guide arrow of the player turns to this unit. */
  pointAt: (_handler: string): void => {},
  /** The player's side in the campaign; 0 if he has none. */
  campaignCamp: (): number => 0,
  /** A monster or pet has died and faded: it leaves the map for good. */
  bury: (_unit: VoUnit): void => {},
  isInMyTeam: (_roleId: number): boolean => false,
  isFriend: (_roleId: number): boolean => false,
  talkOf: (_npcId: number): NpcTalk | null => null,
  /** Whether the tutorial lets a bar over the player run on while he walks. */
  keepsBar: (): boolean => false,
  /** Whether the bag that takes items of this type is full. */
  isBagFull: (_itemType: number): boolean => false,
};
