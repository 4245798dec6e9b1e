import {
  AtlasAttachmentLoader,
  Texture as PageTexture,
  type SkeletonData,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import { type Frame, wholeFrame } from '../parts/Frame';
import type { Prefab } from '../prefab/prefab';
import { type Clip, sound } from '../sound/sound';
import type { Texts } from './archive';
import type { Bundle } from './Bundle';
import { FigureReader } from './FigureReader';
import type { Picture } from './source';
import { loadMap, type TiledMap } from './tileMap';

/** Named pictures of one texture. */
export type Atlas = ReadonlyMap<string, Frame>;

/** What can be loaded, by kind. Later kinds join by declaration merging and an entry in `loaders`. */
export interface AssetKinds {
  prefab: Prefab;
  scene: Prefab;
  texture: Picture;
  /** One whose colours are already multiplied by their opacity. */
  premultipliedTexture: Picture;
  atlas: Atlas;
  /** A picture of its own, or one of the atlas whose path is that of its folder: "ui/common/common/button-gold". */
  frame: Frame;
  json: unknown;
  text: string;
  bytes: Uint8Array;
  /** The texts of a zip archive. */
  archive: Texts;
  skeleton: SkeletonData;
  premultipliedSkeleton: SkeletonData;
  sound: Clip;
  map: TiledMap;
}
export type AssetKind = keyof AssetKinds;

/** Loads one asset. What it asks `need` for stays loaded as long as the asset itself. Large ones `tell` what share is there. */
export type Loader<Kind extends AssetKind> = (
  bundle: Bundle,
  path: string,
  need: <Other extends AssetKind>(kind: Other, path: string) => Promise<AssetKinds[Other]>,
  tell: (share: number) => void,
) => Promise<AssetKinds[Kind]>;

const PICTURES = ['png', 'webp', 'jpg'];

/** Pictures of their own are drawn at twice their size, as the atlases are. */
const PICTURE_SCALE = 2;

/** As the art programs write it: places in pixels of the picture, insets in design pixels. */
interface AtlasFile {
  readonly image: string;
  /** A second page, for pictures that the first minutes don't show. */
  readonly later?: string;
  readonly scale: number;
  readonly frames: Readonly<Record<string, FramePlace>>;
}

interface FramePlace {
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
  readonly insets?: readonly [number, number, number, number];
  readonly trim?: readonly [left: number, top: number, fullWidth: number, fullHeight: number];
  /** It lies on the second page, … */
  readonly later?: true;
  /** … or on one of its own. */
  readonly page?: string;
}

const decode = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);
const folderOf = (path: string): string => path.slice(0, Math.max(0, path.lastIndexOf('/')));
const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
const pageOf = (atlas: string, { image, later }: AtlasFile, place: FramePlace): string =>
  `${folderOf(atlas)}/${(place.page ?? (place.later ? later! : image)).replace(/\.\w+$/, '')}`;

function cut({ x, y, w, h, insets, trim }: FramePlace, scale: number, { texture, width, height }: Picture): Frame {
  const [left, top, fullWidth, fullHeight] = trim ?? [0, 0, w, h];
  return {
    texture,
    width: fullWidth / scale,
    height: fullHeight / scale,
    u0: x / width,
    v0: y / height,
    u1: (x + w) / width,
    v1: (y + h) / height,
    insets,
    trim: trim && {
      x0: left / fullWidth,
      y0: top / fullHeight,
      x1: (left + w) / fullWidth,
      y1: (top + h) / fullHeight,
    },
  };
}

/** What a region of a skeleton's atlas needs to know of its picture. */
class SkeletonPage extends PageTexture {
  constructor(readonly texture: Texture | null) {
    super(texture?.source.resource);
  }
  override setFilters(): void {}
  override setWraps(): void {}
  override dispose(): void {}
}

/** A picture of an atlas whose page is there already, with what it is made of. `find` looks for that. */
export function cutAtOnce(
  path: string,
  find: <Kind extends 'json' | 'texture'>(kind: Kind, path: string) => AssetKinds[Kind] | null,
): { readonly frame: Frame; readonly needs: readonly (readonly [AssetKind, string])[] } | null {
  const atlas = folderOf(path);
  const file = find('json', atlas) as AtlasFile | null;
  const place = file?.frames?.[nameOf(path)];
  if (!place) return null;
  const page = pageOf(atlas, file, place);
  const picture = find('texture', page);
  return (
    picture && {
      frame: cut(place, file.scale, picture),
      needs: [
        ['json', atlas],
        ['texture', page],
      ],
    }
  );
}

/** Nothing can be touched while a screen loads. A first page that hangs is waited for in the open screen, where one can leave it. */
const LONGEST_WAIT_MS = 3000;
const forAWhile = (parts: Promise<unknown>): Promise<unknown> =>
  Promise.race([parts, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS))]);

const loadPrefab = async (...[bundle, path, need]: Parameters<Loader<'prefab'>>): Promise<Prefab> => {
  const prefab = await bundle.prefab(path);
  // Its pictures and first page come with it, so that a screen opens whole. One that is missing doesn't keep the screen closed.
  const parts = prefab.pictures.map((picture) => need('frame', picture).catch(() => null));
  if (prefab.page) await forAWhile(need('prefab', prefab.page).catch(() => null));
  await Promise.all(parts);
  return prefab;
};

export const loaders: { readonly [Kind in AssetKind]: Loader<Kind> } = {
  map: loadMap,
  prefab: loadPrefab,
  scene: loadPrefab,
  texture: (bundle, path) => bundle.picture(path),
  premultipliedTexture: (bundle, path) => bundle.picture(path, true),
  json: async (bundle, path) => JSON.parse(decode(await bundle.bytes(path, ['json']))),
  text: async (bundle, path) => decode(await bundle.bytes(path, ['txt', 'xml', 'atlas', 'md'])),
  bytes: (bundle, path) => bundle.bytes(path),
  archive: (bundle, path) => bundle.archive(path),
  sound: async (bundle, path) => sound.player.decode(await bundle.bytes(path, ['mp3', 'ogg', 'wav'])),

  async atlas(_bundle, path, need) {
    const file = (await need('json', path)) as AtlasFile;
    const places = Object.entries(file.frames);
    const names = [...new Set(places.map(([, place]) => pageOf(path, file, place)))];
    const pages = new Map(await Promise.all(names.map(async (name) => [name, await need('texture', name)] as const)));
    return new Map(
      places.map(([name, place]) => [name, cut(place, file.scale, pages.get(pageOf(path, file, place))!)]),
    );
  },

  async frame(bundle, path, need) {
    if (bundle.has(path, PICTURES)) {
      const { texture, width, height } = await need('texture', path);
      return wholeFrame(texture, width, height, PICTURE_SCALE);
    }
    const atlas = folderOf(path);
    if (!bundle.has(atlas, ['json'])) throw new Error(`There is no picture ${path} in the bundle ${bundle.name}.`);
    // Only the page that it lies on.
    const file = (await need('json', atlas)) as AtlasFile;
    const place = file.frames[nameOf(path)];
    if (!place) throw new Error(`The atlas ${atlas} has no picture ${nameOf(path)}.`);
    return cut(place, file.scale, await need('texture', pageOf(atlas, file, place)));
  },

  /**
   * "…/knight/ske" is ske.json with ske.atlas, or with the one atlas of its folder. "…/knight/large/ske" is the same with
   * the atlas of a folder that has nothing but larger pictures.
   */
  async skeleton(bundle, path, need) {
    const folder = folderOf(path);
    const own = bundle.has(path, ['json']) ? path : `${folderOf(folder)}/${nameOf(path)}`;
    const atlasPath = bundle.has(path, ['atlas']) ? path : bundle.findIn(folder, 'atlas');
    if (!atlasPath) throw new Error(`The skeleton ${path} has no atlas.`);
    const [data, text] = await Promise.all([
      need('json', own),
      need('text', atlasPath),
      bundle.has(atlasPath, PICTURES) && need('texture', atlasPath), // its page nearly always has its name
    ]);
    const atlas = new TextureAtlas(text);
    for (const page of atlas.pages) {
      const picture = await need('texture', `${folder}/${page.name.replace(/\.\w+$/, '')}`);
      page.setTexture(new SkeletonPage(picture.texture));
    }
    return new FigureReader(new AtlasAttachmentLoader(atlas)).readSkeletonData(data as object);
  },
  premultipliedSkeleton(bundle, path, need, tell) {
    const needPage = (kind: AssetKind, page: string) => need(kind === 'texture' ? 'premultipliedTexture' : kind, page);
    return loaders.skeleton(bundle, path, needPage as typeof need, tell);
  },
};
