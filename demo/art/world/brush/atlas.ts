// From drawn parts to one page: measure, pack, rasterise.
import { readFile, writeFile } from 'node:fs/promises';
import { basename } from 'node:path';
import { type RenderedImage, Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { DEFS } from './paint';
import type { Area, Rig } from './rig';

const GAP = 2;
/** Pictures are larger than the design, so that they stay sharp on large screens. */
const SCALE = 1.5;
/** Larger pages take too much of a phone's memory at once. */
const TALLEST = 2048;
const WIDTHS = [128, 192, 256, 320, 384, 448, 512, 640, 768, 896, 1024, 1280, 1536, 2048];

/** One picture of a page, drawn in the page's pixels from its own corner. */
export interface Tile {
  readonly name: string;
  readonly art: string;
  readonly w: number;
  readonly h: number;
}
interface Placed extends Tile {
  readonly x: number;
  readonly y: number;
}

function rasterise(art: string, x: number, y: number, w: number, h: number, scale = 1): RenderedImage {
  const size = `width="${Math.ceil(w * scale)}" height="${Math.ceil(h * scale)}"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="${x} ${y} ${w} ${h}">${DEFS}${art}</svg>`;
  return new Resvg(svg, { font: { loadSystemFonts: false } }).render();
}

/** Writes a piece of a drawing as `path`.webp, pixel by pixel as it was drawn. */
export async function writePicture(path: string, art: string, { x, y, w, h }: Area, scale = 1): Promise<void> {
  await sharp(rasterise(art, x, y, w, h, scale).asPng())
    .webp({ lossless: true })
    .toFile(`${path}.webp`);
}

/** The smallest box round all that is drawn inside the given one, in steps of `1 / scale` pixels. */
function drawn(art: string, { x, y, w, h }: Area, scale: number): Area {
  const { pixels, width, height } = rasterise(art, x, y, w, h, scale);
  let left = width;
  let right = -1;
  let top = height;
  let bottom = -1;
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      if (pixels[(row * width + column) * 4 + 3] < 2) continue;
      if (column < left) left = column;
      if (column > right) right = column;
      if (row < top) top = row;
      bottom = row;
    }
  }
  if (right < 0) throw new Error('Nothing is drawn in this picture.');
  return { x: x + left / scale, y: y + top / scale, w: (right - left + 1) / scale, h: (bottom - top + 1) / scale };
}

/** The drawn area of a picture: roughly first, then closely. Sizes are even, so that they stay whole at scale 1.5. */
export function measure(art: string): Area {
  const rough = drawn(art, { x: -640, y: -960, w: 1280, h: 1600 }, 0.125);
  const close = drawn(art, { x: rough.x - 8, y: rough.y - 8, w: rough.w + 16, h: rough.h + 16 }, 1);
  return { x: close.x - 1, y: close.y - 1, w: Math.ceil(close.w / 2) * 2 + 2, h: Math.ceil(close.h / 2) * 2 + 2 };
}

const embed = (image: RenderedImage): string =>
  `width="${image.width}" height="${image.height}" href="data:image/png;base64,${image.asPng().toString('base64')}"`;

/** Scenery stands back: the finished picture, seen through a thin bright haze. Its corner lies at (0,0). */
const haze = (art: string, { x, y, w, h }: Area): string =>
  `<image filter="url(#haze)" ${embed(rasterise(art, x, y, w, h, SCALE))}/>`;

/** A square cut out of a drawing, `size` pixels wide. */
export const frameTile = (name: string, art: string, { x, y, w, h }: Area, size: number): Tile => ({
  name,
  art: `<image ${embed(rasterise(art, x, y, w, h, size / w))}/>`,
  w: size,
  h: size,
});

/** A thing of the map for a page of scenery. */
export function sceneryTile(name: string, art: string): { readonly tile: Tile; readonly area: Area } {
  const area = measure(art);
  const [w, h] = [area.w, area.h].map((side) => Math.ceil(side * SCALE));
  return { tile: { name, art: haze(art, area), w, h }, area };
}

/** The same as pixels. */
export async function sceneryPixels(art: string) {
  const { tile, area } = sceneryTile('', art);
  const picture = sharp(rasterise(tile.art, 0, 0, tile.w, tile.h).asPng())
    .ensureAlpha()
    .raw();
  const { data, info } = await picture.toBuffer({ resolveWithObject: true });
  return { area, data, width: info.width, height: info.height };
}

/** A large thing of the map as `path`.webp. Its foot is in the middle of its width. */
export async function writeThing(path: string, art: string): Promise<void> {
  const area = measureEvenly(art);
  const [w, h] = [area.w, area.h].map((side) => Math.ceil(side * SCALE));
  await sharp(rasterise(haze(art, area), 0, 0, w, h).asPng())
    .webp({ quality: 84, alphaQuality: 90, smartSubsample: true })
    .toFile(`${path}.webp`);
}
export function measureEvenly(art: string): Area {
  const area = measure(art);
  const half = Math.ceil(Math.max(-area.x, area.x + area.w));
  return { ...area, x: -half, w: 2 * half };
}

/**
 * Scenery as a picture of a skeleton. The rectangle is too faint to be seen but tells the atlas the size: it measures from
 * afar, and thin ropes would get lost.
 */
function still(art: string): string {
  const area = measure(art);
  const { x, y, w, h } = area;
  const frame = `<rect x="${x + 1}" y="${y + 1}" width="${w - 2}" height="${h - 2}" fill="#c8c8d8" fill-opacity=".01"/>`;
  return `${frame}<g transform="translate(${x} ${y}) scale(${1 / SCALE})">${haze(art, area)}</g>`;
}

/** Shelves, tallest first, on a page of this width. */
function shelve(
  tiles: readonly Tile[],
  width: number,
): { readonly placed: readonly Placed[]; readonly height: number } {
  let x = GAP;
  let y = GAP;
  let shelf = 0;
  const placed = tiles.map((tile): Placed => {
    if (x + tile.w + GAP > width) {
      x = GAP;
      y += shelf + GAP;
      shelf = 0;
    }
    const place = { ...tile, x, y };
    x += tile.w + GAP;
    shelf = Math.max(shelf, tile.h);
    return place;
  });
  return { placed, height: y + shelf + GAP };
}

/** Draws pictures onto the page that wastes the least room, and writes it as `path`.webp. */
async function writePage(path: string, tiles: readonly Tile[]): Promise<{ size: string; placed: readonly Placed[] }> {
  const sorted = tiles.toSorted((a, b) => b.h - a.h);
  const widest = Math.max(...sorted.map((tile) => tile.w)) + 2 * GAP;
  const cost = (width: number): number => {
    const { height } = shelve(sorted, width);
    return width * height * (1 + Math.abs(Math.log(width / height)) * 0.1) * (height > TALLEST ? 2 : 1);
  };
  const width = WIDTHS.filter((each) => each >= widest).reduce((best, next) => (cost(next) < cost(best) ? next : best));
  const { placed, height: full } = shelve(sorted, width);
  const height = Math.ceil(full / 4) * 4;
  const art = placed.map(({ art, x, y }) => `<g transform="translate(${x} ${y})">${art}</g>`);
  await writePicture(path, art.join(''), { x: 0, y: 0, w: width, h: height });
  return { size: `${width}, ${height}`, placed };
}

/** The page of some rigs, as `path`.webp and `path`.atlas. Returns where each picture is drawn. */
export async function writeAtlas(path: string, rigs: readonly Rig[], scale = SCALE): Promise<Record<string, Area>> {
  const pictures = new Map<string, string>();
  for (const { parts } of rigs)
    for (const { pictures: own, hazed } of parts)
      for (const [name, art] of Object.entries(own)) pictures.set(name, hazed ? still(art) : art);
  const areas: Record<string, Area> = {};
  const tiles = [...pictures].map(([name, art]): Tile => {
    const area = (areas[name] = measure(art));
    const [w, h] = [area.w, area.h].map((side) => Math.ceil(side * scale));
    return { name, art: `<g transform="scale(${scale}) translate(${-area.x} ${-area.y})">${art}</g>`, w, h };
  });
  const { size, placed } = await writePage(path, tiles);
  const regions = placed.map(({ name, x, y, w, h }) => `${name}\nbounds: ${x}, ${y}, ${w}, ${h}\n`);
  const head = `${basename(path)}.webp\nsize: ${size}\nfilter: Linear, Linear\npma: false\n`;
  await writeFile(`${path}.atlas`, head + regions.join(''));
  return areas;
}

/** Multiplies the colours of a page by their opacity, as editors may write them. */
export async function premultiply(path: string): Promise<void> {
  const { data, info } = await sharp(`${path}.webp`).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  for (let i = 0; i < data.length; i++) if (i % 4 < 3) data[i] = Math.round((data[i] * data[i | 3]) / 255);
  await sharp(data, { raw: { width: info.width, height: info.height, channels: 4 } })
    .webp({ lossless: true, exact: true })
    .toFile(`${path}.webp`);
  const atlas = await readFile(`${path}.atlas`, 'utf8');
  await writeFile(`${path}.atlas`, atlas.replace('pma: false', 'pma: true'));
}

/**
 * Single pictures on one page, as `path`.webp and `path`.json: the game finds each as `path`/NAME. If some are needed
 * `early`, the others lie on a second page, which is loaded later.
 */
export async function writeFrames(
  path: string,
  tiles: readonly Tile[],
  scale = SCALE,
  early: readonly string[] = [],
): Promise<void> {
  const later = early.length ? tiles.filter(({ name }) => !early.includes(name)) : [];
  const first = await writePage(
    path,
    tiles.filter((tile) => !later.includes(tile)),
  );
  const second = later.length ? await writePage(`${path}-2`, later) : null;
  const lines = (placed: readonly Placed[], mark: object): string[] =>
    placed.map(({ name, x, y, w, h }) => `"${name}":${JSON.stringify({ x, y, w, h, ...mark })}`);
  const frames = [...lines(first.placed, {}), ...lines(second?.placed ?? [], { later: true })];
  const images = `"image":"${basename(path)}.webp"${second ? `,"later":"${basename(path)}-2.webp"` : ''}`;
  await writeFile(`${path}.json`, `{${images},"scale":${scale},"frames":{\n${frames.join(',\n')}\n}}\n`);
}
