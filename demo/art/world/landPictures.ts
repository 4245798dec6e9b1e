import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import sharp from 'sharp';
import { changes } from '../changes';
import { ASSETS } from './assets';
import { BUNDLES, drawMap } from './smallMaps';

// The lands behind windows, as a traveller would see them there. Unlike the small maps they stay in the repository: drawing
// them takes a minute, and the places that they show seldom change.

/** Count up when pictures come out differently though the maps stay the same. */
const VERSION = 1;
const TARGET = join(ASSETS, 'texture/ui/lands');
const RECORD = join(ASSETS, '../../build/land-pictures.json');

const [WIDTH, HEIGHT] = [1366, 768];
const CELL = 100;
/** Drawn so much larger at first: ground and things have different sizes, and both must stay sharp. */
const FINE = 3;
/** Where the feet of whoever stands there are, as shares of the picture. */
const FEET = [0.5, 0.72] as const;

/** The map's number, and the cell in which somebody would stand. */
const LANDS: Readonly<Record<string, readonly [map: number, x: number, y: number]>> = {
  village: [1, 25, 22],
  forest: [2, 29, 33],
  desert: [3, 63, 19],
  snow: [4, 30, 37],
  cave: [5, 45, 14],
  temple: [6, 26, 11],
  abyss: [11, 34, 14],
  realm: [12, 12, 24],
  glade: [13, 17, 10],
  lair: [19, 21, 17],
  tomb: [21, 19, 10],
  rift: [23, 20, 11],
};

async function draw(name: string, file: string): Promise<void> {
  const [, x, y] = LANDS[name]!;
  const [wide, tall] = [WIDTH / CELL, HEIGHT / CELL];
  const { data, width, height } = await drawMap(file, {
    cell: FINE * CELL,
    part: [x + 0.5 - wide * FEET[0], y + 0.5 - tall * FEET[1], wide, tall],
    buildings: 1,
  });
  await sharp(data, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .resize(WIDTH, HEIGHT)
    .webp({ quality: 80 })
    .toFile(join(TARGET, `${name}.webp`));
}

/** Draws those whose maps have changed. The maps have to be there. */
export async function makeLandPictures(): Promise<void> {
  const art = readFileSync(join(import.meta.dirname, 'drawn.json'), 'utf8');
  const files = new Map(
    Object.entries(LANDS).map(([name, [map]]) => {
      const path = BUNDLES.map((bundle) => join(bundle, `map/tmx_${map}/${map}.json`)).find(existsSync);
      if (!path) throw new Error(`Map ${map} is missing. \`npm start\` makes the maps.`);
      return [name, path] as const;
    }),
  );
  const sources = new Map(
    [...files].map(([name, file]) => [name, [VERSION, LANDS[name], art, readFileSync(file, 'utf8')]]),
  );
  const { changed, done, save } = changes(RECORD, sources, (name) => existsSync(join(TARGET, `${name}.webp`)));
  mkdirSync(TARGET, { recursive: true });
  mkdirSync(dirname(RECORD), { recursive: true });
  for (const name of changed) {
    await draw(name, files.get(name)!);
    done(name);
  }
  if (changed.length) save();
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await makeLandPictures();
