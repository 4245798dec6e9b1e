import type { Texture } from 'pixi.js';
import type { View } from '../node/View';
import { swapRedAndBlue } from './color';
import { advance, atlas, type Face, GLYPH_SIZE, type Glyph, LINE_HEIGHT } from './font';
import type { Gradient, Ramp } from './gradient';
import { Quads } from './Quads';

export interface TextStyle {
  readonly size: number;
  readonly face?: Face;
  /** How far the outline is seen around the letter, and its colour. */
  readonly outline?: readonly [width: number, color: number];
  readonly gradient?: Gradient;
}

/** In the view's space: y points down. */
interface TextPlace {
  readonly left: number;
  readonly top: number;
  /** The font size after shrinking. */
  readonly size: number;
  readonly ramp: Ramp | null;
  /** Instead of the node's colour. */
  readonly color?: number | null;
}

/** Room for a few more letters, so that a counting number doesn't rebuild the batch. */
const SPARE_QUADS = 4;
/** Outlines are rounded to this many atlas pixels, because each width is a set of glyphs of its own. */
const OUTLINE_STEP = 1.5;

export function widthOf(text: string, face: Face, size: number): number {
  let width = 0;
  for (const letter of text) width += advance(face, letter);
  return width * size;
}

// A window that opens writes hundreds of texts, one at a time: lists for each would only be garbage.
let awaited: Glyph[] = [];
const bands: Glyph[] = [];
const fills: Glyph[] = [];
const pens: number[] = [];

/**
 * Writes one line at a place of the view, and adds the parts that it needs to `parts`: one, or a few if its letters lie
 * on several pages of the atlas. `spare` are parts of an earlier text, to be used again, the last one first.
 */
export function writeText(
  view: View,
  spare: Quads[],
  parts: Quads[],
  text: string,
  style: TextStyle,
  { left, top, size, ramp, color = null }: TextPlace,
): void {
  const { face = 'text', outline } = style;
  const find = atlas.glyph!;
  // Half of a stroke lies under the letter.
  const stroke = outline ? (2 * outline[0] * GLYPH_SIZE) / style.size : 0;
  const outlineWidth = Math.round(stroke / OUTLINE_STEP) * OUTLINE_STEP;
  let page: Texture | null = null;
  let isMixed = false;
  let count = 0;
  let pen = left;
  for (const letter of text) {
    const fill = find(face, letter, 0);
    page ??= fill.texture;
    if (fill.texture !== page) isMixed = true;
    if (fill.isAwaited) awaited.push(fill);
    fills[count] = fill;
    if (outlineWidth) {
      const band = find(face, letter, outlineWidth);
      if (band.texture !== page) isMixed = true;
      if (band.isAwaited) awaited.push(band);
      bands[count] = band;
    }
    pens[count++] = pen;
    pen += advance(face, letter) * size;
  }
  if (!page) return;

  const layers = outlineWidth ? 2 : 1;
  const scale = size / GLYPH_SIZE;
  const first = parts.length;
  const write = (glyphs: readonly Glyph[], texture: Texture): void => {
    let part = parts.length > first ? parts[parts.length - 1]! : null;
    if (part?.texture !== texture) {
      part = spare.pop() ?? new Quads(view);
      parts.push(part);
      part.reset(count * layers, ramp, SPARE_QUADS);
      part.setTexture(texture);
      part.outlineColor = outline ? swapRedAndBlue(outline[1]) : 0;
      part.color = color === null ? null : swapRedAndBlue(color);
    }
    for (let i = 0; i < count; i++) {
      const glyph = glyphs[i]!;
      if (glyph.texture !== texture) continue;
      const x = pens[i]!;
      const { left: x0, top: y0, right: x1, bottom: y1, u0, v0, u1, v1 } = glyph;
      part.add(x + x0 * scale, top + y0 * scale, x + x1 * scale, top + y1 * scale, u0, v0, u1, v1);
    }
    if (glyphs === bands) part.outlines = part.count;
  };
  // Nearly always one page has all of them. All outlines come before all letters, or they would cover the neighbours.
  if (!isMixed) {
    if (outlineWidth) write(bands, page);
    write(fills, page);
  } else {
    const shown = [...(outlineWidth ? bands.slice(0, count) : []), ...fills.slice(0, count)];
    const pages = [...new Set(shown.map((glyph) => glyph.texture))];
    for (const each of pages) if (outlineWidth) write(bands, each);
    for (const each of pages.reverse()) write(fills, each);
  }
  if (!awaited.length) return;
  for (let i = first; i < parts.length; i++) parts[i]!.await(awaited);
  awaited = [];
}

/** The lines and coloured words of a paragraph appear together. */
export function joinTexts(parts: readonly Quads[]): void {
  if (!parts.some(({ awaits }) => awaits.length)) return;
  const letters = parts.flatMap(({ awaits }) => awaits);
  for (const part of parts) part.await(letters);
}

/** A text in its style, or a picture, as one piece of a paragraph. */
export interface Piece {
  readonly text: string;
  readonly face: Face;
  readonly size: number;
  /** Instead of text. */
  readonly picture?: { readonly width: number; readonly height: number };
}

/** What one line shows of a piece. `left` and `top` count from the paragraph's upper left corner. */
export interface Segment<P extends Piece = Piece> {
  readonly piece: P;
  readonly text: string;
  left: number;
  top: number;
  readonly width: number;
  readonly height: number;
  line: number;
}

export interface Paragraph<P extends Piece = Piece> {
  readonly segments: Segment<P>[];
  /** Of each line. */
  readonly widths: readonly number[];
  /** Of the longest one. */
  readonly width: number;
  readonly height: number;
}

/** Between Latin letters and digits no line ends. */
const JOINED = /[\w'’.,:;!?%+\-/&]/;
/** Signs that don't begin a line. */
const NEVER_FIRST = /[)，。、；：？！）》」』】”’…]/;
/** Brackets stay with what they open. */
const NEVER_LAST = /[(（《「『【“‘]/;

/** Whether a line may end between two letters. */
const mayEndBetween = (before: string, after: string): boolean =>
  !(JOINED.test(before) && JOINED.test(after)) && after !== ' ' && !NEVER_FIRST.test(after) && !NEVER_LAST.test(before);

/**
 * Breaks pieces into lines no wider than `maxWidth`: at "\n", at blanks, between any two Chinese characters, and within
 * a word only if it is wider than a line.
 */
export function layOut<P extends Piece>(pieces: readonly P[], maxWidth: number, lineHeight = 0): Paragraph<P> {
  const segments: Segment<P>[] = [];
  const widths: number[] = [];
  let pen = 0;
  let line = 0;

  const add = (piece: P, text: string, width: number): void => {
    const height = piece.picture?.height ?? piece.size * LINE_HEIGHT;
    segments.push({ piece, text, left: pen, top: 0, width, height, line });
    pen += width;
  };
  const endLine = (): void => {
    widths.push(pen);
    pen = 0;
    line++;
  };

  for (const piece of pieces) {
    if (piece.picture) {
      if (pen && pen + piece.picture.width > maxWidth) endLine();
      add(piece, '', piece.picture.width);
      continue;
    }
    piece.text.split('\n').forEach((row, i) => {
      if (i) endLine();
      if (!row) return;
      let begin = 0; // of what this line shows
      let width = 0;
      let breakAt = -1; // the latest place where a line may end, and the width up to it
      let breakWidth = 0;
      let previous = '';
      for (let at = 0; at < row.length; ) {
        const letter = String.fromCodePoint(row.codePointAt(at)!);
        const step = advance(piece.face, letter) * piece.size;
        if (previous ? mayEndBetween(previous, letter) : pen > 0) [breakAt, breakWidth] = [at, width];
        // After a coloured word a sign may hang over the edge: nothing before it can come along.
        const hangs = !previous && pen > 0 && NEVER_FIRST.test(letter);
        if (pen + width + step > maxWidth + 0.01 && (at > begin || pen > 0) && !hangs) {
          if (breakAt < begin || (breakAt === begin && !pen)) [breakAt, breakWidth] = [at, width];
          if (breakAt > begin) add(piece, row.slice(begin, breakAt), breakWidth);
          endLine();
          width -= breakWidth;
          begin = breakAt;
          [breakAt, breakWidth] = [-1, 0];
        }
        width += step;
        previous = letter;
        at += letter.length;
      }
      if (begin < row.length) add(piece, row.slice(begin), width);
    });
  }
  widths.push(pen);
  const empty = lineHeight || (pieces[0]?.size ?? 0) * LINE_HEIGHT;
  const height = stackLines(segments, widths.length, lineHeight, empty);
  return { segments, widths, width: widths.reduce((most, width) => Math.max(most, width), 0), height };
}

/**
 * Puts the lines below each other, and answers how high all are. Pieces of different sizes stand on one ground. `empty` is
 * the height of a line without any.
 */
function stackLines(segments: readonly Segment[], count: number, lineHeight: number, empty: number): number {
  const heights = Array<number>(count).fill(lineHeight);
  for (const { line, height } of segments) heights[line] = Math.max(heights[line]!, lineHeight || height);
  const tops: number[] = [];
  let height = 0;
  for (const own of heights) {
    tops.push(height);
    height += own || empty;
  }
  for (const segment of segments) {
    const room = heights[segment.line]! - segment.height;
    segment.top = tops[segment.line]! + (lineHeight || segment.piece.picture ? room / 2 : room * 0.8);
  }
  return height;
}
