import { IN_SHEET, type Layer } from './Layer';
import type { Plan } from './Plan';

/** Pixels of a cell. */
export const TILE = 100;

type Properties = Readonly<Record<string, number | string>>;
/** A point that the game looks for by its name, in the middle of a cell. */
export interface Point {
  readonly name: string;
  readonly x: number;
  readonly y: number;
  readonly properties: Properties;
}
/** A picture that lies or stands on the map; its place is its lower left corner. */
export interface Picture extends Point {
  readonly width: number;
  readonly height: number;
}

/** Single pictures of one folder, with the sizes that they have on the map. */
interface PictureSet {
  readonly name: string;
  readonly names: readonly string[];
  sizeOf(name: string): { readonly width: number; readonly height: number };
}

interface Content {
  readonly plan: Plan;
  readonly layers: readonly Layer[];
  readonly sets: readonly PictureSet[];
  readonly groups: Readonly<Record<string, readonly (Picture | Point)[]>>;
}

/** The map in the format of the map editor that the client reads. */
export function mapFile({ plan, layers, sets, groups }: Content): object {
  const { columns, rows, style } = plan;
  const sheets = [...new Set([style.field, ...layers.flatMap((layer) => layer.sheets)])];
  const firstTile = (sheet: string): number => 1 + sheets.indexOf(sheet) * IN_SHEET;
  const pictures = sets.flatMap(({ names }) => names);
  const firstPicture = 1 + sheets.length * IN_SHEET;
  let lastId = 0;

  const look = { visible: true, opacity: 1 };
  const tiles = (name: string, tileAt: Layer['tileAt']): object => {
    const data = Array.from({ length: columns * rows }, (_, i) => {
      const tile = tileAt(i % columns, Math.floor(i / columns));
      return tile ? firstTile(tile[0]) + tile[1] : 0;
    });
    return { type: 'tilelayer', name, ...look, width: columns, height: rows, x: 0, y: 0, data };
  };
  const objects = (name: string, things: readonly (Picture | Point)[]): object => ({
    type: 'objectgroup',
    name,
    ...look,
    objects: things.map(({ properties, ...thing }) => ({
      id: ++lastId,
      ...('width' in thing ? { gid: firstPicture + pictures.indexOf(thing.name) } : { width: 0, height: 0 }),
      ...thing,
      visible: true,
      properties: Object.entries(properties).map(([key, value]) => ({ name: key, value })),
    })),
  });

  return {
    type: 'map',
    version: '1.10',
    orientation: 'orthogonal',
    renderorder: 'right-down',
    infinite: false,
    width: columns,
    height: rows,
    tilewidth: TILE,
    tileheight: TILE,
    layers: [
      // The field is one picture of 4 x 4 tiles.
      tiles('field', (x, y) => [style.field, (x % 4) + (y % 4) * 4]),
      ...layers.map((layer) => tiles(layer.name, (x, y) => layer.tileAt(x, y))),
      ...Object.entries(groups).map(([name, things]) => objects(name, things)),
    ],
    nextobjectid: lastId + 1,
    tilesets: [
      ...sheets.map((name) => ({
        firstgid: firstTile(name),
        name,
        image: `../ground/${name}.webp`,
        imagewidth: 416,
        imageheight: 416,
        columns: 4,
        tilewidth: TILE,
        tileheight: TILE,
        margin: 2,
        spacing: 4,
        tilecount: IN_SHEET,
      })),
      ...sets.map(({ name: set, names, sizeOf }) => ({
        firstgid: firstPicture + pictures.indexOf(names[0]!),
        name: set,
        columns: 0,
        tilewidth: Math.max(...names.map((name) => sizeOf(name).width)),
        tileheight: Math.max(...names.map((name) => sizeOf(name).height)),
        tilecount: names.length,
        tiles: names.map((name, id) => {
          const { width, height } = sizeOf(name);
          return { id, image: `../${set}/${name}.webp`, imagewidth: width, imageheight: height };
        }),
      })),
    ],
  };
}
