import { gameProto } from '#proto';
import { CFG_AbyssLevel, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';

/** The two kinds of runs, as messages tell them. */
export const AbyssSystemType = {
  ABYSS: gameProto.AbyssFbType.AbyssNormal,
  SECRET_REALM: gameProto.AbyssFbType.AbyssWonderland,
} as const;
export type AbyssSystemType = (typeof AbyssSystemType)[keyof typeof AbyssSystemType];

/** What a level gives once: for a clear, and for one in good time. */
export enum PassAward {
  First,
  Quick,
}

export const levelRow = (kind: AbyssSystemType, level: number): CFG_AbyssLevel | CFG_WonderlandLevel | null =>
  kind === AbyssSystemType.ABYSS ? CFG_AbyssLevel.getOrNull(level) : CFG_WonderlandLevel.getOrNull(level);
