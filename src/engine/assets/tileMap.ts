import type { Point } from '../node/space';
import type { Frame } from '../parts/Frame';
import type { Loader } from './kinds';

/** A layer as the map editor saves it. Its tiles are numbers over all tile sets; the highest bits turn them over. */
interface LayerFile {
  readonly type: 'tilelayer' | 'objectgroup' | 'imagelayer' | 'group';
  readonly name: string;
  readonly visible: boolean;
  readonly opacity: number;
  readonly width?: number;
  readonly data?: readonly number[];
  readonly objects?: readonly ObjectFile[];
}

interface ObjectFile {
  readonly id: number;
  readonly name: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly gid?: number;
  readonly visible: boolean;
  readonly polygon?: readonly Point[];
  readonly properties?: readonly { readonly name: string; readonly value: unknown }[];
}

interface TileFile {
  readonly id: number;
  readonly image?: string;
}

interface TileSetFile {
  readonly firstgid: number;
  /** One sheet of tiles. */
  readonly image?: string;
  readonly columns: number;
  readonly tilewidth: number;
  readonly tileheight: number;
  readonly margin?: number;
  readonly spacing?: number;
  readonly tilecount: number;
  /** Or a picture for each tile. */
  readonly tiles?: readonly TileFile[];
}

/** Its places count from the upper left corner. */
export interface MapFile {
  readonly orientation: 'orthogonal';
  readonly width: number;
  readonly height: number;
  readonly tilewidth: number;
  readonly tileheight: number;
  readonly layers: readonly LayerFile[];
  readonly tilesets: readonly TileSetFile[];
}

/** One tile's picture. `bleed` is how far it shows its surroundings on each side, so that no seam opens at any zoom. */
export interface Tile {
  readonly frame: Frame;
  readonly bleed: number;
}

/** A thing that was put on the map. Its place counts in map pixels from the lower left corner, y upwards. */
export interface MapObject extends Point {
  readonly id: number;
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly visible: boolean;
  /** The picture of an image object; its place is then the picture's lower left corner. */
  readonly picture: Frame | null;
  readonly polygon: readonly Point[] | null;
  readonly properties: Readonly<Record<string, unknown>>;
}

export type MapLayer = { readonly name: string; readonly visible: boolean; readonly opacity: number } & (
  | { readonly tiles: readonly (Tile | null)[]; readonly objects?: undefined }
  | { readonly objects: readonly MapObject[]; readonly tiles?: undefined }
);

/** A map of the editor's format, with its pictures. */
export interface TiledMap {
  /** In tiles. */
  readonly width: number;
  readonly height: number;
  readonly tileWidth: number;
  readonly tileHeight: number;
  readonly layers: readonly MapLayer[];
}

const GID = 0x1fffffff;
const FLIP_X = 0x80000000;
const FLIP_Y = 0x40000000;
/** Pixels of a tile's surroundings that are drawn, where its sheet has them. */
const BLEED = 1;

const folderOf = (path: string): string => path.slice(0, Math.max(0, path.lastIndexOf('/')));

/** "../ground/grass.png" beside "map/tmx_1/1" is "map/ground/grass". */
function resolve(from: string, file: string): string {
  const parts = folderOf(from).split('/');
  for (const part of file.replace(/\.\w+$/, '').split('/')) {
    if (part === '..') parts.pop();
    else if (part !== '.') parts.push(part);
  }
  return parts.join('/');
}

function cutTile(
  { texture, width, height }: Frame,
  x: number,
  y: number,
  tileWidth: number,
  tileHeight: number,
): Frame {
  const [u0, v0] = [x / width, y / height];
  return {
    texture,
    width: tileWidth,
    height: tileHeight,
    u0,
    v0,
    u1: u0 + tileWidth / width,
    v1: v0 + tileHeight / height,
  };
}

type Need = Parameters<Loader<'map'>>[2];
type Tell = Parameters<Loader<'map'>>[3];

/** By the numbers that the layers use. */
async function loadTiles(sets: readonly TileSetFile[], path: string, need: Need, tell: Tell): Promise<readonly Tile[]> {
  const pictures = sets.flatMap(({ image, tiles: own = [] }) => [image, ...own.map((tile) => tile.image)]);
  const count = pictures.filter(Boolean).length;
  let there = 0;
  const needPicture: Need = async (kind, picture) => {
    const found = await need(kind, resolve(path, picture));
    tell(++there / count);
    return found;
  };
  const tiles: Tile[] = [];
  const loadOwn = async (number: number, picture: string): Promise<void> => {
    tiles[number] = { frame: await needPicture('frame', picture), bleed: 0 };
  };
  const loadSheet = async (set: TileSetFile, image: string): Promise<void> => {
    const { firstgid, columns, tilewidth, tileheight, margin = 0, spacing = 0, tilecount } = set;
    const { texture, width, height } = await needPicture('texture', image);
    const sheet: Frame = { texture, width, height, u0: 0, v0: 0, u1: 1, v1: 1 };
    const bleed = margin >= BLEED ? BLEED : 0;
    for (let i = 0; i < tilecount; i++) {
      const x = margin + (i % columns) * (tilewidth + spacing) - bleed;
      const y = margin + Math.floor(i / columns) * (tileheight + spacing) - bleed;
      tiles[firstgid + i] = { frame: cutTile(sheet, x, y, tilewidth + 2 * bleed, tileheight + 2 * bleed), bleed };
    }
  };
  await Promise.all(
    sets.flatMap((set) => [
      ...(set.tiles ?? []).map(({ id, image }) => image && loadOwn(set.firstgid + id, image)),
      set.image && loadSheet(set, set.image),
    ]),
  );
  return tiles;
}

export const loadMap: Loader<'map'> = async (_bundle, path, need, tell) => {
  const file = (await need('json', path)) as MapFile;
  if (file.orientation !== 'orthogonal') throw new Error(`${path}: ${file.orientation} maps aren't drawn.`);
  const tiles = await loadTiles(file.tilesets, path, need, tell);
  const tileOf = (number: number): Tile | null => {
    const tile = tiles[number & GID];
    if (!tile || number <= GID) return tile ?? null;
    const { u0, u1, v0, v1 } = tile.frame;
    const [left, right] = number & FLIP_X ? [u1, u0] : [u0, u1];
    const [top, bottom] = number & FLIP_Y ? [v1, v0] : [v0, v1];
    return { ...tile, frame: { ...tile.frame, u0: left, u1: right, v0: top, v1: bottom } };
  };
  const mapHeight = file.height * file.tileheight;
  const readObject = ({
    id,
    name,
    x,
    y,
    width,
    height,
    visible,
    gid,
    polygon,
    properties = [],
  }: ObjectFile): MapObject => ({
    id,
    name,
    x,
    y: mapHeight - y,
    width,
    height,
    visible,
    picture: gid ? (tileOf(gid)?.frame ?? null) : null,
    polygon: polygon?.map((point) => ({ x: x + point.x, y: mapHeight - y - point.y })) ?? null,
    properties: Object.fromEntries(properties.map((property) => [property.name, property.value])),
  });
  return {
    width: file.width,
    height: file.height,
    tileWidth: file.tilewidth,
    tileHeight: file.tileheight,
    layers: file.layers.flatMap(({ name, visible, opacity, data, objects }): MapLayer[] => {
      if (data) return [{ name, visible, opacity, tiles: data.map(tileOf) }];
      return objects ? [{ name, visible, opacity, objects: objects.map(readObject) }] : [];
    }),
  };
};
