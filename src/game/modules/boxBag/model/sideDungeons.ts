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

const FACES = 6;
/** Any two dice that show so many together; null if they can't. */
export function splitRate(rate: number): readonly [number, number] | null {
  if (rate < 2 || rate > 2 * FACES) return null;
  const [low, high] = [Math.max(1, rate - FACES), Math.min(FACES, rate - 1)];
  const first = low + Math.floor(Math.random() * (high - low + 1));
  return [first, rate - first];
}
