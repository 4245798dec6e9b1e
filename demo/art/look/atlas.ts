import { mkdir, writeFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import potpack from 'potpack';
import sharp from 'sharp';
import type { Svg } from './drawing';

/** Pictures have this many pixels for each design pixel, so that they stay sharp on large screens. */
const SCALE = 2;
/** Larger pages take too much of a phone's memory at once. */
const LARGEST = 2048;
/** Pixels of a page, where it can be spread over several: a frame waits while the graphics card takes one. */
const SPREAD = 2 ** 20;
/** Soft edges of neighbours must not shine into a frame. */
const BLEED = 1;

/** Pixels as the rasteriser gives them: red, green and blue already multiplied by alpha. */
interface Pixels {
  readonly data: Buffer;
  readonly width: number;
  readonly height: number;
}

interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

export async function render({ text }: Svg, scale: number): Promise<Pixels> {
  const image = await renderAsync(text, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } });
  return { data: image.pixels, width: image.width, height: image.height };
}

/** The part that isn't transparent. */
function visible({ data, width, height }: Pixels): Box {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (!data[(y * width + x) * 4 + 3]) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  return bottom ? { left, top, width: right - left, height: bottom - top } : { left: 0, top: 0, width: 1, height: 1 };
}

/** Copies a picture onto the page, its border once more around it. */
function stamp(page: Buffer, pageWidth: number, pixels: Pixels, box: Box, x: number, y: number): void {
  for (let row = -BLEED; row < box.height + BLEED; row++) {
    const from = box.top + Math.min(box.height - 1, Math.max(0, row));
    for (let column = -BLEED; column < box.width + BLEED; column++) {
      const source = (from * pixels.width + box.left + Math.min(box.width - 1, Math.max(0, column))) * 4;
      pixels.data.copy(page, ((y + row) * pageWidth + x + column) * 4, source, source + 4);
    }
  }
}

/** Files hold colours that aren't multiplied by alpha. */
function straighten(data: Buffer): Buffer {
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!;
    if (alpha && alpha < 255)
      for (let c = i; c < i + 3; c++) data[c] = Math.min(255, Math.round((data[c]! * 255) / alpha));
  }
  return data;
}

interface Place {
  readonly w: number;
  readonly h: number;
  x: number;
  y: number;
}

/** Gives every box its place and tells how large the page is. It is nearly square, or as wide as it may be. */
function pack(boxes: Place[]): readonly [width: number, height: number] {
  const { w, h } = potpack(boxes);
  if (Math.max(w, h) > LARGEST) potpack([...boxes, { w: LARGEST, h: 0 }]);
  return [Math.max(...boxes.map((box) => box.x + box.w)), Math.max(...boxes.map((box) => box.y + box.h))];
}

/** Atlases of one folder that share a page, so that they are one texture. */
export interface Sheet {
  /** Path of the page, without its ending. */
  readonly page: string;
  readonly atlases: ReadonlyMap<string, ReadonlyMap<string, Svg>>;
  /** Frames that stretch show every lost pixel; painted things don't. */
  readonly exact: boolean;
  readonly scale?: number;
  /** Names of what the first minutes show. All else lies on a second page, which is loaded when it is needed. */
  readonly early?: readonly string[];
  /** Large pictures that are never seen together: each has a page of its own. */
  readonly apart?: true;
}

type Places = ReadonlyMap<string, object>;

/** As few pages as can hold them, about equally large. Neighbours stay together: they are seen together, too. */
async function spread(pictures: readonly Svg[], scale: number): Promise<readonly (readonly Svg[])[]> {
  let total = 0;
  const ends: number[] = [];
  for (const svg of pictures) {
    const pixels = await render(svg, scale);
    const { width, height } = svg.insets ? pixels : visible(pixels);
    total += (width + 2 * BLEED) * (height + 2 * BLEED);
    ends.push(total);
  }
  const pages: Svg[][] = Array.from({ length: Math.ceil(total / SPREAD) }, () => []);
  pictures.forEach((svg, i) => pages[Math.ceil((ends[i]! / total) * pages.length) - 1]!.push(svg));
  return pages.filter(({ length }) => length);
}

/** Draws all pictures. Those that are the same share their place. */
export async function writeSheet({ page, atlases, exact, scale = SCALE, early, apart }: Sheet): Promise<void> {
  const all = [...atlases.values()].flatMap((pictures) => [...pictures]);
  const texts = new Map(all.map(([, svg]) => [svg.text, svg]));
  const first = new Map(all.filter(([name]) => early?.includes(name) ?? true).map(([, svg]) => [svg.text, svg]));
  const later = [...texts.values()].filter(({ text }) => !first.has(text));

  const folder = dirname(page);
  await mkdir(folder, { recursive: true });
  const places = new Map<string, object>();
  const soon = [...first.values()];
  const pages = apart ? soon.map((svg) => [svg]) : early ? [soon] : await spread(soon, scale);
  for (const [i, pictures] of pages.entries()) {
    const own = i ? `${page}-${i + 1}` : page;
    for (const [text, place] of await writePage(own, pictures, exact, scale))
      places.set(text, i ? { ...place, page: `${basename(own)}.webp` } : place);
  }
  if (later.length)
    for (const [text, place] of await writePage(`${page}-2`, later, exact, scale))
      places.set(text, { ...place, later: true });
  for (const [atlas, pictures] of atlases) {
    const lines = [...pictures].map(([name, svg]) => `${JSON.stringify(name)}:${JSON.stringify(places.get(svg.text))}`);
    const images = `"image":"${basename(page)}.webp"${later.length ? `,"later":"${basename(page)}-2.webp"` : ''}`;
    await writeFile(
      join(folder, `${atlas}.json`),
      `{${images},"scale":${scale},"frames":{\n${lines.join(',\n')}\n}}\n`,
    );
  }
}

/** Draws pictures onto one page and tells where each lies. */
async function writePage(target: string, pictures: readonly Svg[], exact: boolean, scale: number): Promise<Places> {
  const drawn = await Promise.all(
    pictures.map(async (svg) => {
      const pixels = await render(svg, scale);
      const whole = { left: 0, top: 0, width: pixels.width, height: pixels.height };
      return { svg, pixels, box: svg.insets ? whole : visible(pixels) };
    }),
  );

  const boxes = drawn.map(({ box }, data) => ({
    w: box.width + 2 * BLEED,
    h: box.height + 2 * BLEED,
    x: 0,
    y: 0,
    data,
  }));
  const [width, height] = pack(boxes);
  if (height > LARGEST) throw new Error(`${target} would be ${width} × ${height}.`);

  const page = Buffer.alloc(width * height * 4);
  const places = new Map<string, object>();
  for (const place of boxes) {
    const { svg, pixels, box } = drawn[place.data]!;
    const [x, y] = [place.x + BLEED, place.y + BLEED];
    stamp(page, width, pixels, box, x, y);
    const cut = box.width < pixels.width || box.height < pixels.height;
    places.set(svg.text, {
      x,
      y,
      w: box.width,
      h: box.height,
      ...(svg.insets ? { insets: svg.insets } : {}),
      ...(cut ? { trim: [box.left, box.top, pixels.width, pixels.height] } : {}),
    });
  }

  await sharp(straighten(page), { raw: { width, height, channels: 4 } })
    .webp(exact ? { nearLossless: true, quality: 60 } : { quality: 90, smartSubsample: true })
    .toFile(`${target}.webp`);
  return places;
}

/** A picture of its own. Paintings without sharp edges may lose a little. */
export async function writePicture(target: string, svg: Svg, scale = SCALE): Promise<void> {
  const { data, width, height } = await render(svg, scale);
  await mkdir(dirname(target), { recursive: true });
  await sharp(straighten(data), { raw: { width, height, channels: 4 } })
    .webp({ quality: 88, alphaQuality: 100, smartSubsample: true })
    .toFile(`${target}.webp`);
}
