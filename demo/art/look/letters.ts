/*
 * Turns a line of text into a single SVG path, letter by letter. For every letter the code point
 * leads to the font file whose ranges contain it, and that file's font supplies the glyph and its
 * advance. Range tables are kept by face and opened fonts by file, so both are read from disk once
 * per process.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { create, type Font } from 'fontkit';

export const FACES = {
  title: { family: 'noto-serif-sc', name: 'Noto Serif SC', weight: 900 },
  text: { family: 'noto-sans-sc', name: 'Noto Sans SC', weight: 600 },
} as const;
export type Face = keyof typeof FACES;

const resolve = createRequire(import.meta.url).resolve;

/** The fonts come in slices of some hundred characters each. */
interface Slice {
  readonly file: string;
  readonly ranges: readonly (readonly [first: number, last: number])[];
}
const slices = new Map<Face, readonly Slice[]>();
const fonts = new Map<string, Font>();

export function slicesOf(face: Face): readonly Slice[] {
  let found = slices.get(face);
  if (!found) {
    const { family, weight } = FACES[face];
    const index = resolve(`@fontsource/${family}/unicode.json`);
    const table = createRequire(import.meta.url)(index) as Readonly<Record<string, string>>;
    found = Object.entries(table).map(([name, ranges]) => ({
      file: join(dirname(index), 'files', `${family}-${name.replace(/[[\]]/g, '')}-${weight}-normal.woff2`),
      ranges: ranges.split(',').map((range) => {
        // A single code point has no dash, so its end falls back to its start: "U+4e00-4eff" gives
        // 19968 to 20223, "U+20" gives 32 to 32.
        const [first = '', last = first] = range.replace('U+', '').split('-');
        return [Number.parseInt(first, 16), Number.parseInt(last, 16)] as const;
      }),
    }));
    slices.set(face, found);
  }
  return found;
}

/** The file that has a letter. */
export const sliceOf = (face: Face, code: number): string | undefined =>
  slicesOf(face).find(({ ranges }) => ranges.some(([first, last]) => code >= first && code <= last))?.file;

function fontOf(face: Face, code: number): Font {
  const file = sliceOf(face, code);
  if (!file) throw new Error(`The fonts have no letter ${String.fromCodePoint(code)}.`);
  let font = fonts.get(file);
  if (!font) fonts.set(file, (font = create(readFileSync(file)) as Font));
  return font;
}

/** A line of text as one path, its first letter's foot at (0, 0). */
export function outline(face: Face, text: string, size: number): { readonly path: string; readonly width: number } {
  let width = 0;
  let path = '';
  // Iterating a string goes by code points, so a surrogate pair stays one letter.
  for (const letter of text) {
    const font = fontOf(face, letter.codePointAt(0)!);
    const glyph = font.glyphForCodePoint(letter.codePointAt(0)!);
    const scale = size / font.unitsPerEm;
    // Fonts count y upwards and SVG downwards, hence the negative scale. Scaling comes first, so
    // `width` is already in output units: at 1000 units per em and size 50, an advance of 600
    // moves the next letter by 30.
    path += glyph.path.scale(scale, -scale).translate(width, 0).toSVG();
    width += glyph.advanceWidth * scale;
  }
  return { path, width };
}
