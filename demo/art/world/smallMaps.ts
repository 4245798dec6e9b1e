import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { Facts } from '../../maps/Scenery';
import { scenes } from '../../tables/world/scenes';
import { changes } from '../changes';
import { ASSETS } from './assets';
import type { Scenery } from './lands/brush';

/** Count up when pictures come out differently though the maps stay the same. */
const VERSION = 1;
export const BUNDLES = [join(ASSETS, '../mainRes'), ASSETS];
const TARGET = join(ASSETS, 'texture/smallMap');
const RECORD = join(ASSETS, '../../build/small-maps.json');

/** A part of a map as a picture. */
export interface View {
  /** Pixels for each cell. */
  readonly cell: number;
  /** In cells; without one, the whole map. */
  readonly part?: readonly [left: number, top: number, width: number, height: number];
  /** How much larger buildings stand there than they are. */
  readonly buildings: number;
}
/** Houses and gates are what one looks for, so they stand taller than the trees. */
const SMALL: View = { cell: 10, buildings: 1.5 };
/** Half the width in which a thing blocks the way, from which on it counts as a building. */
const BUILDING_BASE = 75;

/** As the map's file has them. */
interface Thing {
  readonly name: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly gid?: number;
  readonly properties?: readonly { readonly name: string; readonly value: unknown }[];
}
interface TileSet {
  readonly firstgid: number;
  readonly image?: string;
  readonly columns: number;
  readonly tilewidth: number;
  readonly margin?: number;
  readonly spacing?: number;
  readonly tiles?: readonly { readonly id: number; readonly image: string }[];
}
interface MapFile {
  readonly width: number;
  readonly height: number;
  readonly tilewidth: number;
  readonly layers: readonly { readonly name: string; readonly data?: readonly number[]; readonly objects?: Thing[] }[];
  readonly tilesets: readonly TileSet[];
}

interface Pixels {
  readonly data: Buffer;
  readonly width: number;
  readonly height: number;
}
/** A part of a picture, in its pixels. */
interface Piece {
  readonly from: Pixels;
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
}

const pictures = new Map<string, Promise<Pixels>>();
function open(path: string): Promise<Pixels> {
  let picture = pictures.get(path);
  if (!picture) {
    picture = sharp(`${path}.webp`)
      .ensureAlpha()
      .raw()
      .toBuffer({ resolveWithObject: true })
      .then(({ data, info }) => ({ data, width: info.width, height: info.height }));
    pictures.set(path, picture);
  }
  return picture;
}

/** A picture of its own, or one on the page of its folder. */
async function find(path: string): Promise<Piece> {
  if (existsSync(`${path}.webp`)) {
    const from = await open(path);
    return { from, x: 0, y: 0, w: from.width, h: from.height };
  }
  const { frames } = JSON.parse(readFileSync(`${dirname(path)}.json`, 'utf8'));
  return { from: await open(dirname(path)), ...frames[path.slice(dirname(path).length + 1)] };
}

/** Which of a piece's pixels a pixel of the picture shows: at least one, also where the piece is enlarged. */
function covered(at: number, from: number, size: number, pixels: number): readonly [first: number, end: number] {
  const [start, end] = [((at - from) / size) * pixels, ((at + 1 - from) / size) * pixels];
  if (Math.round(end) > Math.round(start)) return [Math.round(start), Math.round(end)];
  const middle = Math.floor((start + end) / 2);
  return [middle, middle + 1];
}

/** Lays a piece on the picture in another size: each pixel is the mean of what it covers. */
function lay(
  onto: Pixels,
  { from, x, y, w, h }: Piece,
  left: number,
  top: number,
  width: number,
  height: number,
): void {
  for (let row = Math.max(0, Math.floor(top)); row < Math.min(onto.height, top + height); row++) {
    for (let column = Math.max(0, Math.floor(left)); column < Math.min(onto.width, left + width); column++) {
      const sum = [0, 0, 0, 0];
      let count = 0;
      const [x0, x1] = covered(column, left, width, w);
      const [y0, y1] = covered(row, top, height, h);
      for (let py = y0; py < y1; py++)
        for (let px = x0; px < x1; px++) {
          count++;
          if (px < 0 || py < 0 || px >= w || py >= h) continue;
          const at = ((y + py) * from.width + x + px) * 4;
          const alpha = from.data[at + 3]!;
          for (let i = 0; i < 3; i++) sum[i]! += from.data[at + i]! * alpha;
          sum[3]! += alpha;
        }
      if (!sum[3]) continue;
      const target = (row * onto.width + column) * 4;
      const cover = sum[3] / count / 255;
      for (let i = 0; i < 3; i++)
        onto.data[target + i] = Math.round(onto.data[target + i]! * (1 - cover) + (sum[i]! / sum[3]) * cover);
      onto.data[target + 3] = 255;
    }
  }
}

const rowsOf = (name: string) => (scenes.find((table) => table.name === name)?.rows ?? []) as Record<string, unknown>[];
/** What a point of the map shows: houses by their table, gates and doors by that of people. */
const MODELS = {
  npc_building: ['CFG_NpcBuilding_Int', 'prefabPath'],
  npc_task: ['CFG_SceneNpc_Int', 'model'],
} as const;
const OBJECTS = join(ASSETS, 'map/object');
const facts = (): ReadonlyMap<string, Facts & { readonly path: string }> =>
  new Map(
    readdirSync(OBJECTS)
      .filter((file) => file.endsWith('-facts.json'))
      .flatMap((file) => {
        const land = join(OBJECTS, file.replace('-facts.json', ''));
        const things = JSON.parse(readFileSync(join(OBJECTS, file), 'utf8')) as Record<string, Facts>;
        return Object.entries(things).map(([name, own]) => [name, { ...own, path: join(land, name) }] as const);
      }),
  );

/** Houses, gates and doors are models: the page of their land doesn't have them. */
async function drawModel(name: string): Promise<{ readonly own: Facts; readonly piece: Piece } | null> {
  const [{ lands }, { sceneryPixels }] = await Promise.all([import('./lands'), import('./brush/atlas')]);
  const thing = (Object.assign({}, ...Object.values(lands)) as Readonly<Record<string, Scenery>>)[name];
  if (!thing) return null;
  const { area, ...from } = await sceneryPixels(thing.art);
  return {
    own: { width: area.w, height: area.h, footX: -area.x, footY: -area.y, base: thing.base },
    piece: { from, x: 0, y: 0, w: from.width, h: from.height },
  };
}

/** Ground and things of a map's file, as a player sees them. */
export async function drawMap(path: string, { cell, part, buildings }: View): Promise<Pixels> {
  const map = JSON.parse(readFileSync(path, 'utf8')) as MapFile;
  const known = facts();
  const [left, top, columns, rows] = part ?? [0, 0, map.width, map.height];
  const [width, height] = [Math.round(columns * cell), Math.round(rows * cell)];
  const picture: Pixels = { data: Buffer.alloc(width * height * 4), width, height };
  const scale = cell / map.tilewidth;
  const fileOf = (image: string): string => join(ASSETS, 'map', image.replace(/^\.\.\//, '').replace(/\.\w+$/, ''));

  const pieceOf = async (gid: number): Promise<Piece> => {
    const set = map.tilesets.findLast(({ firstgid }) => firstgid <= gid)!;
    const number = gid - set.firstgid;
    if (!set.image) return find(fileOf(set.tiles!.find(({ id }) => id === number)!.image));
    const { columns, tilewidth: size, margin = 0, spacing = 0 } = set;
    const [x, y] = [number % columns, Math.floor(number / columns)].map((at) => margin + at * (size + spacing));
    return { from: await open(fileOf(set.image)), x: x!, y: y!, w: size, h: size };
  };

  for (const { data = [] } of map.layers)
    for (const [i, gid] of data.entries()) {
      const [x, y] = [(i % map.width) - left, Math.floor(i / map.width) - top];
      if (gid && x > -1 && y > -1 && x < columns && y < rows)
        lay(picture, await pieceOf(gid), x * cell, y * cell, cell, cell);
    }

  /** What stands lower is in front; bridges lie under everybody. */
  const standing: { readonly order: number; show(): Promise<void> }[] = [];
  const stand = (x: number, y: number, own: Facts, piece: () => Promise<Piece>): void => {
    const size = scale * (own.base >= BUILDING_BASE ? buildings : 1);
    const place = [x * scale - left * cell - own.footX * size, y * scale - top * cell - own.footY * size] as const;
    const order = own.base ? y : 0;
    standing.push({
      order,
      show: async () => lay(picture, await piece(), ...place, own.width * size, own.height * size),
    });
  };
  for (const { name: layer, objects = [] } of map.layers) {
    for (const { name, x, y, height: tall, gid, properties = [] } of objects) {
      const own = known.get(name);
      if (gid && own) stand(x + own.footX, y - tall + own.footY, own, () => pieceOf(gid));
      if (layer !== 'entity' || !(name in MODELS)) continue;
      const [table, column] = MODELS[name as keyof typeof MODELS];
      const id = properties.find((property) => /^(id|cfgId)$/.test(property.name))?.value;
      const model = String(rowsOf(table).find((row) => row.id === id)?.[column]);
      const still = known.get(model);
      const drawn = still ? null : await drawModel(model);
      if (still) stand(x, y, still, () => find(still.path));
      else if (drawn) stand(x, y, drawn.own, async () => drawn.piece);
    }
  }
  for (const { show } of standing.sort((one, other) => one.order - other.order)) await show();
  return picture;
}

/** Draws the small map of each map from its file, as far as they changed. */
export async function makeSmallMaps(): Promise<void> {
  const maps = new Map<string, string>(
    BUNDLES.filter((bundle) => existsSync(join(bundle, 'map')))
      .flatMap((bundle) => readdirSync(join(bundle, 'map')).map((folder) => join(bundle, 'map', folder)))
      .flatMap((folder) => {
        const number = /tmx_(\d+)$/.exec(folder)?.[1];
        return number ? [[`map${number}`, join(folder, `${number}.json`)] as const] : [];
      }),
  );
  const art = readFileSync(join(import.meta.dirname, 'drawn.json'), 'utf8');
  const sources = new Map([...maps].map(([name, path]) => [name, [VERSION, art, readFileSync(path, 'utf8')]]));
  const { changed, done, save } = changes(RECORD, sources, (name) => existsSync(join(TARGET, `${name}.webp`)));
  if (!changed.length) return;
  mkdirSync(TARGET, { recursive: true });
  mkdirSync(dirname(RECORD), { recursive: true });
  for (const name of changed) {
    const { data, width, height } = await drawMap(maps.get(name)!, SMALL);
    await sharp(data, { raw: { width, height, channels: 4 } })
      .removeAlpha()
      .webp({ quality: 82 })
      .toFile(join(TARGET, `${name}.webp`));
    done(name);
  }
  save();
  pictures.clear();
}
