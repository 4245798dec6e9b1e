import type { gameProto, PushesOf } from '#proto';

/** Dungeons that open by chance. */
export enum AbyssTriggerFubenType {
  BOSS = 1,
  TREASURE,
  HORSE,
  PET,
  FUWEN,
}

/** One that is open to the player until a time, in the server's seconds. */
export type TriggerFubenData = Pick<
  PushesOf<100>['s_abyss_trigger_fuben_10'],
  'id' | 'time' | 'abyss' | 'monster' | 'rate' | 'suit'
>;

export enum TriggerStep {
  Preparing = 1,
  Fighting,
  Over,
}
/** The one that the player is in. */
export interface TriggerFubenSyncData
  extends Pick<gameProto.s_abyss_trigger_fuben_sync_14, 'id' | 'rate' | 'idx' | 'bossId' | 'time' | 'win'> {
  readonly step: TriggerStep;
  readonly lastMonsters: readonly number[];
}
