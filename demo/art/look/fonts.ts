import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createFont, type FontEditor, woff2 } from 'fonteditor-core';
import { FACES, type Face, sliceOf } from './letters';

const ROOT = join(import.meta.dirname, '../../..');
const TARGET = join(ROOT, 'assets/fonts');
/** All letters that the cut fonts have so far. */
const RECORD = join(import.meta.dirname, 'letters.txt');
/** Where the game's own texts stand. What players write comes from the slices of the packages. */
const SOURCES = ['src', 'assets', 'demo'];
const SIGNS = '，。！？、；：“”‘’（）《》【】…—·％＋×￥';

async function usedLetters(): Promise<string> {
  const letters = new Set(SIGNS + (await readFile(RECORD, 'utf8')).trim());
  for (const source of SOURCES)
    for (const file of await readdir(join(ROOT, source), { recursive: true }))
      if (/\.(tsx?|json)$/.test(file) && !/\bart\b|\bmapThing\b/.test(file))
        for (const letter of (await readFile(join(ROOT, source, file), 'utf8')).match(/[\u4e00-\u9fff]/g) ?? [])
          letters.add(letter);
  return [...letters].sort().join('');
}

/** Puts the letters of many slices together into one font. */
async function cut(face: Face, letters: string): Promise<Buffer> {
  const slices = new Map<string, number[]>();
  for (const letter of letters) {
    const code = letter.codePointAt(0)!;
    const file = sliceOf(face, code);
    if (file) slices.set(file, [...(slices.get(file) ?? []), code]);
  }
  let whole: FontEditor.Font | null = null;
  for (const [file, subset] of slices) {
    const slice = createFont(await readFile(file), { type: 'woff2', subset, hinting: false, compound2simple: true });
    if (!whole) whole = slice;
    else whole.get().glyf.push(...slice.get().glyf.filter(({ unicode }) => unicode?.length));
  }
  return whole!.write({ type: 'woff2', hinting: false, toBuffer: true }) as Buffer;
}

const faceCss = (face: Face, letters: string): string => `@font-face {
  font-family: '${FACES[face].name}';
  font-weight: ${FACES[face].weight};
  font-display: block;
  src: url('./${FACES[face].family}.woff2') format('woff2');
  unicode-range: ${rangesOf(letters)};
}
`;

/** "U+4E00-4E03,U+4E07" */
function rangesOf(letters: string): string {
  const ranges: [number, number][] = [];
  for (const letter of letters) {
    const code = letter.codePointAt(0)!;
    const last = ranges.at(-1);
    if (last && last[1] === code - 1) last[1] = code;
    else ranges.push([code, code]);
  }
  const hex = (code: number) => code.toString(16).toUpperCase();
  return ranges.map(([first, last]) => `U+${hex(first)}${last > first ? `-${hex(last)}` : ''}`).join(',');
}

/**
 * Cuts the two Chinese fonts to the letters of the game's own texts: two files instead of some sixty. Letters only ever
 * join, so that the files stay the same until a text needs a new one.
 */
export async function makeFonts(): Promise<void> {
  const letters = await usedLetters();
  const faces = ['text', 'title'] as const;
  const complete = letters === (await readFile(RECORD, 'utf8')).trim();
  if (complete && faces.every((face) => existsSync(join(TARGET, `${FACES[face].family}.woff2`)))) return;

  await woff2.init();
  await mkdir(TARGET, { recursive: true });
  for (const face of faces) await writeFile(join(TARGET, `${FACES[face].family}.woff2`), await cut(face, letters));
  // Of two faces for one letter the browser takes the later one, so the cut fonts come after the slices.
  const slices = `@import '@fontsource/barlow-semi-condensed/600.css';
@import '@fontsource/noto-sans-sc/600.css';
@import '@fontsource/noto-serif-sc/900.css';
`;
  await writeFile(join(TARGET, 'fonts.css'), slices + faces.map((face) => faceCss(face, letters)).join(''));
  await writeFile(RECORD, `${letters}\n`);
}
