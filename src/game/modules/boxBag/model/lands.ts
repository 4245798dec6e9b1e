import type { AbyssSystemType } from './levels';

export const landPicture = (land: string): string => `texture/ui/lands/${land}`;

/** What is seen of a chapter or a floor. */
export interface LandFace {
  readonly picture: string;
  /** Over the land. */
  readonly light: number;
  /** The monster that stands before it. */
  readonly ruler: number;
}
export type LandFaces = Readonly<Record<AbyssSystemType, readonly LandFace[]>>;
/** Levels that nobody has drawn look like the first one. */
export const faceOf = (lands: LandFaces, kind: AbyssSystemType, level: number): LandFace =>
  lands[kind][level - 1] ?? lands[kind][0]!;
