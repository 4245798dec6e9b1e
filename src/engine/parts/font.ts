import type { Texture } from 'pixi.js';
import { ADVANCES, NARROW_SIGNS } from './advances';

/** `text` for nearly everything, `title` for the names of windows and heroes. */
export type Face = keyof typeof ADVANCES;

/** Size at which letters are drawn into the atlas: sharp for labels up to 36, or 28 where a screen has double pixels. */
export const GLYPH_SIZE = 36;
export const LINE_HEIGHT = 1.25;

/** A white letter, or the white band around it, in the atlas. Its box is in atlas pixels from the pen and the line's top. */
export interface Glyph {
  readonly texture: Texture;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  /** Its place in the atlas is still empty, and texts wait for it. */
  isAwaited: boolean;
}

/** A letter that is a white square of the font's size: underlines are made of it. */
export const SOLID = '\u0001';

const FIRST_CHINESE = 0x4e00;
const LAST_CHINESE = 0x9fff;

/** The renderer puts its atlas here. Without one, labels are measured and not drawn. */
export const atlas: { glyph: ((face: Face, letter: string, outline: number) => Glyph) | null } = { glyph: null };

/** Texts that can't be read before all their letters are drawn. */
export const unread = new Set<{ readonly awaits: readonly Glyph[]; appear(): void }>();

/**
 * How far a letter moves the pen, in parts of the font size. From a table and never from the page, so that a layout is
 * the same with and without one. Chinese characters are as wide as high.
 */
export function advance(face: Face, letter: string): number {
  const code = letter.codePointAt(0)!;
  if (code < 127) return (ADVANCES[face][code - 32] ?? 0) / 1000;
  // Nearly all are Chinese: to look them up would take longer than all else that a text needs.
  if (code >= FIRST_CHINESE && code <= LAST_CHINESE) return 1;
  return (NARROW_SIGNS[face][letter] ?? 1000) / 1000;
}
