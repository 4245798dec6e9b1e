/*
 * Builds one SVG of sea, waves, dotted ways and six islands, renders it to PNG and stores it as
 * WebP. `makeWorldPicture` first hands the contents of the small maps and VERSION to `changes`,
 * and goes on only if something is reported as changed. `draw` then takes all irregular shapes
 * from a single seeded generator, so the order in which islands and waves ask for numbers is part
 * of the picture.
 */
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { changes } from '../changes';
import { ASSETS } from './assets';

// The world as the teleports show it: six islands along a way, cut out of the lands' own small maps.

/** Count up when the picture comes out differently though the maps stay the same. */
const VERSION = 1;
const TARGET = join(ASSETS, 'texture/ui/transfer/world.webp');
const RECORD = join(ASSETS, '../../build/world-picture.json');

/**
 * Units of the SVG, in which the islands are placed too. ZOOM comes last and makes 1692 by 840
 * pixels of them.
 */
const WIDTH = 1128;
const HEIGHT = 560;
const ZOOM = 1.5;

/** Middle and radius of an island, and what it shows of its land: where, and how large a part of its shorter side. */
const ISLANDS = [
  ['map1', 138, 392, 106, 0.5, 0.5, 0.62],
  ['map2', 322, 176, 116, 0.5, 0.5, 0.8],
  ['map3', 512, 400, 112, 0.42, 0.5, 0.8],
  ['map4', 694, 172, 116, 0.5, 0.55, 0.8],
  ['map5', 878, 400, 110, 0.5, 0.5, 0.8],
  ['map6', 1010, 160, 94, 0.5, 0.42, 0.7],
] as const;
const CORNERS = 14;
const WAVES = 70;

/** Always the same coast. */
function makeRandom(seed: number): () => number {
  // The product stays far below 2 ** 53, so it is exact and the row of numbers repeats on each
  // run. Seed 7 becomes 117649 and gives about 0.00005. A seed of 0 would give 0 forever.
  return () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647;
}

type Corner = readonly [x: number, y: number];

/** A coast: a curve through corners that lie irregularly around the middle. */
function coast(x: number, y: number, radius: number, random: () => number): string {
  const corners = Array.from({ length: CORNERS }, (_, i): Corner => {
    const angle = (i / CORNERS) * 2 * Math.PI;
    // Between 0.88 and 1.08 of the radius. The next line stretches that to the side and flattens
    // it, so the island looks seen at a slant.
    const far = radius * (0.88 + random() * 0.2);
    return [x + Math.cos(angle) * far * 1.08, y + Math.sin(angle) * far * 0.84];
  });
  // The coast is closed, so indexes wrap: -1 is corner 13 and 14 is corner 0. CORNERS is added
  // first because the remainder of a negative number stays negative.
  const at = (i: number): Corner => corners[(i + CORNERS) % CORNERS]!;
  const pieces = corners.map((from, i) => {
    const [before, to, after] = [at(i - 1), at(i + 1), at(i + 2)];
    // Each control point lies a sixth of the way between the corner's two neighbours. The pieces
    // on both sides of a corner therefore share one direction there, and the coast has no kinks.
    const first = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const second = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    return `C${[...first, ...second, ...to].join(' ')}`;
  });
  return `M${corners[0]!.join(' ')}${pieces.join('')}Z`;
}

const mapOf = (name: string): string => join(ASSETS, `texture/smallMap/${name}.webp`);

async function drawIsland([name, x, y, radius, left, top, part]: (typeof ISLANDS)[number], random: () => number) {
  const { width = 0, height = 0 } = await sharp(mapOf(name)).metadata();
  // For a map of 1000 by 800 and a part of 0.62 this is 496, and the width becomes 635. `left` and
  // `top` share out what remains, so 0.5 cuts from the middle and values from 0 to 1 never leave
  // the map.
  const tall = Math.round(Math.min(width, height) * part);
  const wide = Math.min(width, Math.round(tall * 1.28));
  // Twice as many pixels as the units the image fills below (2.3 by 1.8 radii), which is enough
  // for ZOOM. The cut of 1.28 to 1 has nearly the same proportions, so `fill` hardly distorts it
  // unless the map was too narrow.
  const land = await sharp(mapOf(name))
    .extract({
      left: Math.round((width - wide) * left),
      top: Math.round((height - tall) * top),
      width: wide,
      height: tall,
    })
    .resize(Math.round(radius * 4.6), Math.round(radius * 3.6), { fit: 'fill' })
    .png()
    .toBuffer();
  // One outline serves as clip, shadow, surf, earth and sand, so their edges fit together.
  const shape = coast(x, y, radius, random);
  return `<clipPath id="${name}"><path d="${shape}"/></clipPath>
<path d="${shape}" transform="translate(0 14)" fill="#123a63" opacity=".55" stroke="#123a63" stroke-width="16"/>
<path d="${shape}" fill="none" stroke="#bfeefc" stroke-width="30" opacity=".45"/>
<path d="${shape}" transform="translate(0 9)" fill="#a9794a" stroke="#37213f" stroke-width="12" stroke-linejoin="round"/>
<path d="${shape}" fill="#f4dfa6" stroke="#f4dfa6" stroke-width="10" stroke-linejoin="round"/>
<g clip-path="url(#${name})"><image x="${x - radius * 1.15}" y="${y - radius * 0.9}" width="${radius * 2.3}"
height="${radius * 1.8}" preserveAspectRatio="none" href="data:image/png;base64,${land.toString('base64')}"/></g>`;
}

async function draw(): Promise<Buffer> {
  const random = makeRandom(7);
  // Leaving out the first island shifts the index, so `ISLANDS[i]` is the one before. From map1 to
  // map2 the bend lies at 240, 254: a little right of and above the halfway point.
  const ways = ISLANDS.slice(1).map(([, x, y], i) => {
    const [, fromX, fromY] = ISLANDS[i]!;
    const bend = `${(fromX + x) / 2 + 10} ${(fromY + y) / 2 - 30}`;
    return `<path d="M${fromX} ${fromY}Q${bend} ${x} ${y}" fill="none" stroke="#fff1c4" stroke-width="6"
stroke-linecap="round" stroke-dasharray="1 17" opacity=".95"/>`;
  });
  const islands: string[] = [];
  // One after another: each island takes 14 numbers only after its land has been loaded, so
  // loading them together could swap the coasts around.
  for (const island of ISLANDS) islands.push(await drawIsland(island, random));
  const waves = Array.from(
    { length: WAVES },
    () => `<path d="M${random() * WIDTH} ${random() * HEIGHT}q7 -6 14 0t14 0" fill="none" stroke="#d8f6ff"
stroke-width="2.4" stroke-linecap="round" opacity=".4"/>`,
  );
  // Later parts cover earlier ones: the ways run from middle to middle, and the islands hide their
  // ends.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}"><defs>
<radialGradient id="sea" cx=".45" cy=".4" r=".8"><stop offset="0" stop-color="#5fc0e6"/>
<stop offset=".6" stop-color="#3b93cc"/><stop offset="1" stop-color="#235f9c"/></radialGradient></defs>
<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sea)"/>${waves.join('')}${ways.join('')}${islands.join('')}</svg>`;
  return new Resvg(svg, { fitTo: { mode: 'zoom', value: ZOOM } }).render().asPng();
}

/** Draws it anew if one of the lands has changed. The small maps have to be there. */
export async function makeWorldPicture(): Promise<void> {
  // A missing small map throws here, before anything is drawn or recorded.
  const lands = ISLANDS.map(([name]) => readFileSync(mapOf(name), 'base64'));
  const { changed, done, save } = changes(RECORD, new Map([['world', [VERSION, ...lands]]]), () => existsSync(TARGET));
  if (!changed.length) return;
  mkdirSync(join(TARGET, '..'), { recursive: true });
  await sharp(await draw())
    .webp({ quality: 88 })
    .toFile(TARGET);
  // Reached only once the picture is written. If drawing fails, nothing is marked as done.
  done('world');
  save();
}
