import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { createFont, type FontEditor, type TTF, woff2 } from 'fonteditor-core';
import { FACES, type Face, sliceOf, slicesOf } from './letters';

const ROOT = join(import.meta.dirname, '../../..');
const TARGET = join(ROOT, 'assets/fonts');
/** All letters that the cut fonts have so far. */
const RECORD = join(import.meta.dirname, 'letters.txt');
/** Where the game's own texts stand. What players write comes from the slices of the packages. */
const SOURCES = ['src', 'assets', 'demo'];
const SIGNS = '，。！？、；：“”‘’（）《》【】…—·％＋×￥';
/** Blank to "~". Texts have these from another font, titles from a small file of their own. */
const LATIN = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/**
 * What is read before the start button, or when the connection is lost there: its letters travel first, in small files of
 * their own.
 */
const FIRST = [
  'assets/main',
  'assets/Game/HotUpdateScene.tsx',
  'assets/Game/LoadingScene.tsx',
  'src/platform/page.ts',
  'src/game/modules/boot',
  'src/game/modules/login/view/Loading.ts',
  'src/game/modules/login/view/LoadingView.ts',
  'src/game/modules/login/model/backEnd.ts',
  'assets/mainRes/ui/login/loading.tsx',
  'assets/mainRes/ui/offline/offlineUI.tsx',
];
/** What the demo server says there. */
const SPOKEN = ['demo/server/accounts/homeServers.ts', 'demo/server/door/BackEnd.ts'];

async function lettersOf(source: string): Promise<readonly string[]> {
  const path = join(ROOT, source);
  const files = (await stat(path)).isFile()
    ? [path]
    : (await readdir(path, { recursive: true }))
        .filter((file) => /\.(tsx?|json|tsv)$/.test(file) && !/\bart\b|\bmapThing\b/.test(file))
        .map((file) => join(path, file));
  const texts = await Promise.all(files.map((file) => readFile(file, 'utf8')));
  return texts.flatMap((text) => text.match(/[\u4e00-\u9fff]/g) ?? []);
}

const sorted = (letters: Iterable<string>): string => [...new Set(letters)].sort().join('');

/** They have nothing but level strokes, which are thinner in the black serif font than the outline of a title. */
const THIN = '一二三';
/** Thousandths of the letter's size: how much lower the strokes end, and which points make their lower edge. */
const [GROWTH, EDGE] = [48, 20];

function thicken(letter: TTF.Glyph): void {
  letter.yMin -= GROWTH;
  for (const stroke of letter.contours ?? []) {
    const edge = Math.min(...stroke.map(({ y }) => y)) + EDGE;
    for (const point of stroke) point.y += point.y <= edge ? -GROWTH : 0;
  }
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
  if (face === 'title')
    for (const glyph of whole!.get().glyf)
      if (glyph.unicode?.some((code) => THIN.includes(String.fromCodePoint(code)))) thicken(glyph);
  return whole!.write({ type: 'woff2', hinting: false, toBuffer: true }) as Buffer;
}

const faceCss = (face: Face, file: string, ranges: string): string => `@font-face {
  font-family: '${FACES[face].name}';
  font-weight: ${FACES[face].weight};
  font-display: block;
  src: url('${file}') format('woff2');
  unicode-range: ${ranges};
}
`;

/** Accented letters of titles come from slices as well; those of texts are in the other font. */
const isNeeded = (face: Face, file: string): boolean => face === 'title' || !/-(latin|cyrillic|vietnamese)/.test(file);
const isOther = (file: string, letter: string): boolean => letter < '\u0250' && !file.includes('-latin');

/** The slices of the packages, without the letters that the cut fonts have: a browser would load both. */
const slicesCss = (face: Face, known: ReadonlySet<string>): string =>
  slicesOf(face)
    .filter(({ file }) => isNeeded(face, file))
    .map(({ file, ranges }) => {
      const letters = ranges
        .flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => String.fromCodePoint(first + i)))
        .filter((letter) => !known.has(letter) && !isOther(file, letter));
      return letters.length
        ? faceCss(face, `../../${relative(ROOT, file).replaceAll('\\', '/')}`, rangesOf(letters.join('')))
        : '';
    })
    .join('');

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
 * Cuts the two Chinese fonts to the letters of the game's own texts: four files instead of some sixty. Letters only ever
 * join, so that the files stay the same until a text needs a new one.
 */
export async function makeFonts(): Promise<void> {
  const known = existsSync(RECORD) ? (await readFile(RECORD, 'utf8')).trim().split('\n') : [];
  const read = async (sources: readonly string[]) => (await Promise.all(sources.map(lettersOf))).flat();
  const first = sorted([...SIGNS, ...(known[1] ?? ''), ...(await read([...FIRST, ...SPOKEN]))]);
  const rest = sorted([...(known[0] ?? ''), ...(await read(SOURCES))].filter((letter) => !first.includes(letter)));
  const record = `${rest}\n${first}\n`;
  const faces = { text: { first, rest }, title: { first, rest, latin: LATIN } } as const;
  const fileOf = (face: Face, part: string): string => `${FACES[face].family}-${part}.woff2`;
  const parts = (Object.keys(faces) as Face[]).map((face) => [face, Object.entries(faces[face])] as const);
  const files = parts.flatMap(([face, own]) => own.map(([part]) => join(TARGET, fileOf(face, part))));
  if (record === `${known.join('\n')}\n` && [...files, join(TARGET, 'rare.css')].every((file) => existsSync(file)))
    return;

  await woff2.init();
  await mkdir(TARGET, { recursive: true });
  let css = "@import '@fontsource/barlow-semi-condensed/600.css';\n";
  let rare = '';
  for (const [face, own] of parts) {
    rare += slicesCss(face, new Set(own.map(([, letters]) => letters).join('')));
    for (const [part, letters] of own) {
      await writeFile(join(TARGET, fileOf(face, part)), await cut(face, letters));
      css += faceCss(face, `./${fileOf(face, part)}`, rangesOf(letters));
    }
  }
  await writeFile(join(TARGET, 'fonts.css'), css);
  await writeFile(join(TARGET, 'rare.css'), rare);
  await writeFile(RECORD, record);
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeFonts();
