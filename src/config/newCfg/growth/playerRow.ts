import type { gameProto } from '#proto';
import { neighbours, type PlayerRow } from '../../../neighbours';

/** What the player has of something: null if he doesn't own it. */
export const playerRow = (kind: gameProto.enum_def.ActorDataType, id: number): PlayerRow | null =>
  neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(kind, id, 0) ?? null;
