import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { writePicture, writeSheet } from './atlas';
import { ALONE, KIT } from './common';
import { draw, type Svg } from './drawing';
import { makeFonts } from './fonts';
import { ranks } from './hud';
import { artifacts, collectibles, equipment, godGear } from './icons';
import { SHEETS } from './sheets';
import { trips } from './trips';

const ROOT = join(import.meta.dirname, '../../..');
const ASSETS = join(ROOT, 'assets');
const RECORD = join(ROOT, 'build/art-look.json');
/** Count up when pictures come out differently though their descriptions stay the same. */
const VERSION = 2;

const LARGE = 256;
const RANGES = join(import.meta.dirname, 'range');

/** Pictures that are files of their own. */
const singles = (): readonly (readonly [path: string, svg: Svg])[] => [
  ...KIT.filter((name) => ALONE.test(name)).map((kit) => [`mainRes/ui/common/common/${kit}`, draw({ kit })] as const),
  // Marks of monsters by rank. The atlas beside them has the portraits.
  ...Object.entries(ranks()).map(([name, drawing]) => [`res/image/head/${name}`, draw(drawing)] as const),
  // What stands on a stage while it grows.
  ...Object.entries({ ...equipment(LARGE), ...artifacts(LARGE) }).map(
    ([name, drawing]) => [`res/image/large/${name}`, draw(drawing)] as const,
  ),
  ...Object.entries(collectibles(LARGE)).map(
    ([name, drawing]) => [`res/image/collection/${name}`, draw(drawing)] as const,
  ),
  ...Object.entries(godGear(LARGE)).map(([name, drawing]) => [`res/image/godGear/${name}`, draw(drawing)] as const),
  ...trips().map(([name, svg]) => [`res/image/trips/${name}`, svg] as const),
  // The marks of skills on the ground are stretched and masked, which an atlas doesn't allow.
  ...readdirSync(RANGES).map(
    (file) =>
      [
        `mainRes/ui/skill/range/${file.replace('.svg', '')}`,
        { text: readFileSync(join(RANGES, file), 'utf8'), size: [0, 0] } as const,
      ] as const,
  ),
];

const hash = (texts: readonly (string | Buffer)[]): string => {
  const sum = createHash('sha256').update(String(VERSION));
  for (const text of texts) sum.update(text);
  return sum.digest('base64url').slice(0, 16);
};

/** Weapons are drawn as the hero holds them. */
const SOURCES = ['.', '../world/brush', '../world/weapons'].map((folder) => join(import.meta.dirname, folder));

/** Of all that is drawn from: while it stays the same, there is nothing to compare. */
const hashOfSources = (): string =>
  hash(
    SOURCES.flatMap((folder) => readdirSync(folder, { recursive: true, withFileTypes: true }))
      .filter((entry) => entry.isFile() && entry.name !== 'letters.txt')
      .map((entry) => join(entry.parentPath, entry.name))
      .sort()
      .map((file) => readFileSync(file)),
  );

/** Draws the pictures of the interface into `assets`, as far as their descriptions changed since the last time. */
export async function makeLook(): Promise<void> {
  const old: Record<string, string> = existsSync(RECORD) ? JSON.parse(await readFile(RECORD, 'utf8')) : {};
  const now: Record<string, string> = { sources: hashOfSources() };
  const outputs = Object.keys(old).filter((path) => path !== 'sources');
  if (old.sources === now.sources && outputs.every((path) => existsSync(join(ASSETS, `${path}.webp`))))
    return makeFonts();

  const jobs: (() => Promise<void>)[] = [];
  const add = (path: string, texts: readonly string[], job: () => Promise<void>) => {
    now[path] = hash(texts);
    if (old[path] !== now[path] || !existsSync(join(ASSETS, `${path}.webp`))) jobs.push(job);
  };

  for (const { page, atlases, exact = false, scale, early } of SHEETS) {
    const drawn = new Map(
      Object.entries(atlases).map(([atlas, pictures]) => [
        atlas,
        new Map(Object.entries(pictures()).map(([name, drawing]) => [name, draw(drawing)])),
      ]),
    );
    const texts = [...drawn].flatMap(([atlas, pictures]) => [
      atlas,
      ...[...pictures].flatMap(([name, { text }]) => [name, text]),
    ]);
    add(page, [`${scale} ${exact}`, ...(early ?? []), ...texts], () =>
      writeSheet({
        page: join(ASSETS, page),
        atlases: drawn,
        exact,
        ...(scale ? { scale } : {}),
        ...(early ? { early } : {}),
      }),
    );
  }
  for (const [path, svg] of singles()) add(path, [svg.text], () => writePicture(join(ASSETS, path), svg));

  const workers = Array.from({ length: availableParallelism() }, async () => {
    for (let job = jobs.shift(); job; job = jobs.shift()) await job();
  });
  await Promise.all([...workers, makeFonts()]);
  await mkdir(join(ROOT, 'build'), { recursive: true });
  await writeFile(RECORD, JSON.stringify(now, null, 1));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeLook();
