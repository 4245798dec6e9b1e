import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { writePicture, writeSheet } from './atlas';
import { ALONE, KIT } from './common';
import { draw, type Svg } from './drawing';
import { blade, burst, question } from './drawStar';
import { rates } from './events';
import { feastGifts, square, wheel } from './feast';
import { makeFonts } from './fonts';
import { drawStars } from './growth';
import { ranks } from './hud';
import { artifacts, collectibles, equipment, godGear, shownThings, soulPrivileges } from './icons';
import { moods } from './moods';
import { numbered, sign } from './pieces';
import { SHEETS } from './sheets';
import { planets, rift, starrySky } from './sky';
import { petWays, trips } from './trips';

const ROOT = join(import.meta.dirname, '../../..');
const ASSETS = join(ROOT, 'assets');
const RECORD = join(ROOT, 'build/art-look.json');
/** Count up when pictures come out differently though their descriptions stay the same. */
const VERSION = 2;

const LARGE = 256;
const VIOLET_SKY = starrySky('#141334', '#22143e', '#6a4fd0', '#2f7fc0');
const EMBER_SKY = starrySky('#1c1230', '#3a1620', '#c8502a', '#6a3fa0');
const RANGES = join(import.meta.dirname, 'range');

/** Skies have nothing sharp. */
const SOFT = 1;
/** Nor have these, and every window shows them: four times the pixels would take the graphics card's time for nothing. */
const HAZY: readonly string[] = ['backdrop-window', 'lamp-glow'];

/** Pictures that are files of their own. `scale`: pixels for each design pixel, where it isn't 2. */
const singles = (): readonly (readonly [path: string, svg: Svg, scale?: number])[] => [
  ...KIT.filter((name) => ALONE.test(name)).map((kit) => {
    const path = `mainRes/ui/common/common/${kit}`;
    return HAZY.includes(kit) ? ([path, draw({ kit }), SOFT] as const) : ([path, draw({ kit })] as const);
  }),
  // Lamplight for what is cold or magic.
  ...['lamp-glow', 'lamp-rays'].map(
    (kit) => [`mainRes/ui/common/common/${kit}-blue`, draw({ kit, hue: 180 })] as const,
  ),
  [
    'mainRes/ui/abyss2/ani/baoxiang_glow',
    draw({
      size: [440, 440],
      layers: [
        { kit: 'lamp-rays', size: [440, 440] },
        { kit: 'lamp-glow', size: [400, 400] },
      ],
    }),
    SOFT,
  ],
  // Marks of monsters by rank. The atlas beside them has the portraits.
  ...Object.entries(ranks()).map(([name, drawing]) => [`res/image/head/${name}`, draw(drawing)] as const),
  // What stands on a stage while it grows, or is offered there.
  ...Object.entries({ ...equipment(LARGE), ...artifacts(LARGE), ...shownThings() }).map(
    ([name, drawing]) => [`res/image/large/${name}`, draw(drawing)] as const,
  ),
  ...Object.entries(collectibles(LARGE)).map(
    ([name, drawing]) => [`res/image/collection/${name}`, draw(drawing)] as const,
  ),
  ...Object.entries(godGear(LARGE)).map(([name, drawing]) => [`res/image/godGear/${name}`, draw(drawing)] as const),
  ...trips().map(([name, svg]) => [`res/image/trips/${name}`, svg] as const),
  ...petWays().map((svg, i) => [`mainRes/ui/pet/pet/bg_cw_dt_${numbered(i + 2)}`, svg] as const),
  ...Object.entries(soulPrivileges()).map(
    ([name, drawing]) => [`res/image/moduleIcon/${name}`, draw(drawing)] as const,
  ),
  ...Object.entries(feastGifts()).map(([name, drawing]) => [`res/texture/ui/cycleAct/${name}`, draw(drawing)] as const),
  ['res/image/feast/square', draw(square())],
  ['res/image/feast/wheel', draw(wheel())],
  ...planets().map(
    (planet, i) => [`mainRes/ui/elementalBoss/icon_ysboss_xingqiu_${numbered(i + 1)}`, draw(planet), 1.5] as const,
  ),
  ['res/image/rift', draw(rift()), 1.5],
  // The star of the draw of skills, which grows with it, and what happens before the cards of any draw.
  ...drawStars().map(([name, drawing, scale]) => [`res/image/activity/${name}`, draw(drawing), scale] as const),
  // As large as the dice that say it.
  ...Object.entries(rates('rate_', 200)).map(
    ([name, drawing]) => [`mainRes/ui/boxBag/${name}`, draw(drawing)] as const,
  ),
  // What is trained.
  ...(['hero', 'pet', 'gem', 'artifact', 'mount'] as const).map(
    (kind) => [`mainRes/ui/common/common/training-${kind}`, draw(sign(`func-${kind}`, 160))] as const,
  ),
  ...Object.entries({ question: question(), burst: burst(), blade: blade() }).map(
    ([name, drawing]) => [`mainRes/ui/common/common/reveal-${name}`, draw(drawing), SOFT] as const,
  ),
  ['res/texture/ui/bigBg/bg_boss_6', draw(VIOLET_SKY), SOFT],
  ['res/texture/ui/bigBg/bg_ysboss_big_001', draw(VIOLET_SKY), SOFT],
  ['res/texture/ui/bigBg/bg_ysboss_big_002', draw(EMBER_SKY), SOFT],
  ...moods().map(([name, drawing]) => [`res/texture/ui/bigBg/${name}`, draw(drawing), 0.7] as const),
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

  for (const { page, atlases, exact = false, scale, early, apart } of SHEETS) {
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
    add(page, [`${scale} ${exact}${apart ? ' apart' : ''}`, ...(early ?? []), ...texts], () =>
      writeSheet({
        page: join(ASSETS, page),
        atlases: drawn,
        exact,
        ...(scale ? { scale } : {}),
        ...(early ? { early } : {}),
        ...(apart ? { apart } : {}),
      }),
    );
  }
  for (const [path, svg, scale] of singles())
    add(path, [svg.text, `${scale ?? ''}`], () => writePicture(join(ASSETS, path), svg, scale));

  const workers = Array.from({ length: availableParallelism() }, async () => {
    for (let job = jobs.shift(); job; job = jobs.shift()) await job();
  });
  await Promise.all([...workers, makeFonts()]);
  await mkdir(join(ROOT, 'build'), { recursive: true });
  await writeFile(RECORD, JSON.stringify(now, null, 1));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeLook();
