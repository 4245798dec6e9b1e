/** What the chapters of the abyss look like, and who rules there. */
const CHAPTERS = [
  { land: 'forest', ruler: 10009 },
  { land: 'cave', ruler: 10306 },
  { land: 'desert', ruler: 10105 },
  { land: 'snow', ruler: 10205 },
  { land: 'abyss', ruler: 10051 },
  { land: 'temple', ruler: 10405 },
  { land: 'lair', ruler: 10306 },
  { land: 'tomb', ruler: 10451 },
  { land: 'glade', ruler: 10351 },
  { land: 'realm', ruler: 10151 },
] as const;

/** No sun shines down there. */
const DUSK = 0x9c8fe0;

export const landPicture = (land: string): string => `texture/ui/lands/${land}`;

/** What is seen of a chapter or a floor. */
export interface LandFace {
  readonly picture: string;
  /** Over the land. */
  readonly light?: number;
  readonly ruler: number;
}

/** Chapters count from 1. */
export function chapterFace(chapter: number): LandFace {
  const { land, ruler } = CHAPTERS[chapter - 1] ?? CHAPTERS[0];
  return { picture: landPicture(land), light: DUSK, ruler };
}
