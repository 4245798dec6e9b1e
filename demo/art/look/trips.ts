/*
 * Paints landscape windows as SVG text from constant tables and serves them in three forms: one
 * window per land, a card with a rasterised window for a button, and triples of windows that join
 * at their edges. The tables are put together once, while the module loads, so the helpers they
 * call must be defined above them. Afterwards one function lays colours, relief and things over
 * one another. The triples take their colours and first window from the land of the same name and
 * add two more.
 */
import { Resvg } from '@resvg/resvg-js';
import { DEFS } from '../world/brush/paint';
import { lands } from '../world/lands';
import type { Drawing, Size, Svg } from './drawing';

// Windows into the lands, through which pets wander by themselves: sky, two rows of hills, ground and a way. What grows and
// stands there is that of the map, seen from farther away.

const [WIDTH, HEIGHT] = [704, 332];
const { village, desert, snowfield, cave, temple } = lands;

/** Hills, ground and way from the left edge to the right one, lower there or as high again. */
interface Relief {
  /**
   * The shapes are closed paths painted in the order of these fields. Each hill reaches down
   * behind the ground, which hides its straight lower edge.
   */
  readonly far: string;
  readonly near: string;
  readonly ground: string;
  readonly way: string;
  /**
   * Flips the relief alone; the things of the land keep their places and their direction.
   */
  readonly isMirrored?: boolean;
}
/**
 * The far hills start at y 170 on the left and end at 124 on the right, the near ones go from 196
 * to 178, and the way from 236–296 to 246–298. Since the two edges differ, this relief cannot
 * follow itself without a step.
 */
const FALLS: Relief = {
  far: 'M0 170q90-70 190-20t180-18t170 14t164-22v100H0z',
  near: 'M0 196q130-44 260-8t240-6t204-4v60H0z',
  ground: `M0 208q180-14 352 0t352-2V${HEIGHT}H0z`,
  way: 'M0 236q180 20 352 4t352 6v52q-170-16-352 2T0 296z',
};
/**
 * Both edges have the heights of the left edge of FALLS: 170, 196, 208 and 236–296. That lets it
 * close the round: FALLS ends at its own right heights, its mirror image starts there and comes
 * back to the left ones, and this one holds them until FALLS begins again. Changing an edge in one
 * relief means changing it in the other.
 */
const LEVEL: Relief = {
  far: 'M0 170q90-70 190-20t180-18t170 14t164 24v100H0z',
  near: 'M0 196q130-44 260-8t240-6t204 14v60H0z',
  ground: `M0 208q180-14 352 0t352 0V${HEIGHT}H0z`,
  way: 'M0 236q180 20 352 4t352-4v60q-170-16-352 2T0 296z',
};
/** Side by side they go on without an end. */
const RELIEFS = [FALLS, { ...FALLS, isMirrored: true }, LEVEL] as const;

interface Land {
  readonly colours: Readonly<Record<'far' | 'near' | 'ground' | 'way', string>> & {
    readonly sky: readonly [top: string, bottom: string];
  };
  /**
   * Finished SVG markup in window coordinates, painted last and so in front of the way.
   */
  readonly things: string;
}

/**
 * The scale applies to the art first and the move afterwards, so the art's own origin lands
 * exactly on (x, y) whatever the size.
 */
const at = (x: number, y: number, size: number, { art }: { readonly art: string }): string =>
  `<g transform="translate(${x} ${y}) scale(${size})">${art}</g>`;

/**
 * Wrapped in an object with `art` so that `at` takes it like a thing of the lands. Its flat
 * underside lies on y 0, from x -46 to 44, so `at` places the underside.
 */
const cloud = {
  art: '<path d="M-46 0a18 18 0 0 1 16-24a26 26 0 0 1 48-4a20 20 0 0 1 26 28z" fill="#fff" fill-opacity=".75"/>',
};
/**
 * Remainders scatter the stars without chance, so every run gives the same sky. Star 5 gets x 745
 * % 704 = 41 and y 14 + 265 % 110 = 59. The y stays between 14 and 123, in the upper part of the
 * window.
 */
const stars = Array.from(
  { length: 14 },
  (_, i) => `<circle cx="${(i * 149) % WIDTH}" cy="${14 + ((i * 53) % 110)}" r="${2 + (i % 2)}" fill="#fff6d0"/>`,
).join('');

/**
 * Evaluated on import. The exclamation marks only quiet the compiler: a name that its land does
 * not have makes `at` throw while the module loads, not when a picture is painted.
 */
const LANDS: Readonly<Record<string, Land>> = {
  forest: {
    colours: { sky: ['#7cc8f2', '#d9f2ff'], far: '#a4dcb4', near: '#7cc98c', ground: '#8fd672', way: '#f2dfa4' },
    things: [
      at(250, 62, 1, cloud),
      at(470, 46, 1.2, cloud),
      at(132, 214, 0.62, village.oak!),
      at(48, 224, 0.62, village.pine!),
      at(572, 212, 0.46, village.oak!),
      at(654, 224, 0.6, village.blossom!),
      at(600, 314, 0.6, village.flowers!),
    ].join(''),
  },
  desert: {
    colours: { sky: ['#f49a72', '#ffdca0'], far: '#f2b98a', near: '#e9a468', ground: '#f0b873', way: '#fbdca0' },
    things: [
      '<circle cx="470" cy="84" r="42" fill="#fff0c0"/>',
      at(60, 222, 0.64, desert.palm!),
      at(176, 216, 0.56, desert.jars!),
      at(542, 214, 0.46, desert.arch!),
      at(660, 226, 0.6, desert.cactus!),
      at(54, 318, 0.5, desert.aloe!),
    ].join(''),
  },
  snow: {
    colours: { sky: ['#6fb4ea', '#e6f6ff'], far: '#b9dcf2', near: '#d6ecf9', ground: '#eaf6fd', way: '#b9e0f4' },
    things: [
      at(300, 58, 1.1, cloud),
      at(566, 44, 1.3, cloud),
      at(58, 222, 0.6, snowfield.fir!),
      at(170, 214, 0.44, snowfield.cabin!),
      at(574, 212, 0.46, snowfield.fir!),
      at(660, 226, 0.6, snowfield.snowman!),
      at(80, 316, 0.5, snowfield.berries!),
    ].join(''),
  },
  cave: {
    colours: { sky: ['#1d1740', '#54469a'], far: '#3a3278', near: '#4a4590', ground: '#6a6bb0', way: '#9a9bd6' },
    things: [
      stars,
      at(70, 222, 0.62, cave.crystals!),
      at(180, 214, 0.5, cave.glowcaps!),
      at(560, 214, 0.56, cave.stalagmites!),
      at(654, 222, 0.62, cave.geode!),
      at(60, 316, 0.5, cave.lampfern!),
    ].join(''),
  },
  dream: {
    colours: { sky: ['#3b2f7e', '#f0a8d0'], far: '#c89ae0', near: '#e0b8ee', ground: '#f4dcf8', way: '#fff4fc' },
    things: [
      stars,
      ...[
        [96, 112, -14, '#8a5ad8'],
        [232, 70, 9, '#3f9fe8'],
        [470, 92, -8, '#e9ac45'],
        [608, 128, 13, '#e2506a'],
      ].map(
        ([x, y, turn, colour]) => `<g transform="translate(${x} ${y}) rotate(${turn})">
<path d="M-26-38h52v76h-52z" fill="#fff6e0" stroke="#37213f" stroke-width="4" stroke-linejoin="round"/>
<path d="M-18-30h36v60h-36z" fill="${colour}"/><path d="M0-16l5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z" fill="#fff6d0"/></g>`,
      ),
      at(120, 240, 1.5, cloud),
      at(350, 224, 1.2, cloud),
      at(580, 244, 1.6, cloud),
      at(60, 322, 1.3, cloud),
      at(420, 326, 1.5, cloud),
    ].join(''),
  },
  temple: {
    colours: { sky: ['#2d2460', '#8a6fc4'], far: '#5a4b96', near: '#4c6fa4', ground: '#6fb8a8', way: '#e2dcc0' },
    things: [
      stars,
      '<path d="M400 30a34 34 0 1 0 26 56a28 28 0 0 1-26-56z" fill="#fff2c4"/>',
      at(46, 222, 0.56, temple.column!),
      at(146, 216, 0.5, temple.wisteria!),
      at(572, 216, 0.5, temple.guardian!),
      at(664, 222, 0.56, temple.column!),
      at(646, 312, 0.5, temple.lotus!),
    ].join(''),
  },
};

/**
 * Later shapes cover earlier ones: sky, far hills, near hills, ground, way, three patches in the
 * ground's colour, then the things. Only the relief sits in the mirrored group, where x becomes
 * 704 - x. The picture declares half the size of its coordinates, 352 by 166, and the returned
 * size must agree with that.
 */
function paint({ colours: { sky, far, near, ground, way }, things }: Land, relief = FALLS): Svg {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH / 2}" height="${HEIGHT / 2}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
${DEFS}<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient></defs>
<path d="M0 0h${WIDTH}v${HEIGHT}H0z" fill="url(#sky)"/>
<g${relief.isMirrored ? ` transform="translate(${WIDTH}) scale(-1 1)"` : ''}><path d="${relief.far}" fill="${far}"/>
<path d="${relief.near}" fill="${near}"/>
<path d="${relief.ground}" fill="${ground}"/>
<path d="${relief.way}" fill="${way}"/></g>
<g fill="${ground}" fill-opacity=".7"><ellipse cx="120" cy="274" rx="16" ry="5"/><ellipse cx="330" cy="264" rx="12" ry="4"/><ellipse cx="520" cy="276" rx="18" ry="5"/></g>
${things}
</svg>`;
  return { text, size: [WIDTH / 2, HEIGHT / 2] };
}

const CARD: Size = [218, 100];
/** A window on a button. Drawn beforehand: within another picture the rasteriser fails at parts that are cut out. */
export function landCard(name: string, isChosen: boolean): Drawing {
  // A zoom of 1.2 on a width of 352 gives about 422 pixels, roughly twice the 210 units that the
  // pane is wide. A name that LANDS lacks throws here.
  const strip = new Resvg(paint(LANDS[name]!).text, { fitTo: { mode: 'zoom', value: 1.2 } }).render().asPng();
  // Leaves a rim of 4 on each side, where the panel underneath stays visible; the pane measures
  // 210 by 92.
  const [x, y, width, height] = [4, 4, CARD[0] - 8, CARD[1] - 8];
  // The image keeps its proportions: 210 * 332 / 704 is about 99, more than the 92 of the pane.
  // Starting 4 higher, it runs from y 0 to 99 and covers the pane from 4 to 96, and the clip cuts
  // off the rest.
  const window = `<clipPath id="pane"><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="6"/></clipPath>
<image clip-path="url(#pane)" x="${x}" y="${y - 4}" width="${width}" height="${(width * HEIGHT) / WIDTH}" href="data:image/png;base64,${strip.toString('base64')}"/>`;
  return {
    size: CARD,
    layers: [
      { kit: isChosen ? 'panel-card-selected' : 'panel-card', size: CARD },
      {
        art: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${CARD[0]} ${CARD[1]}">${window}</svg>`,
        size: CARD,
      },
    ],
  };
}

/**
 * One pair per entry of LANDS, in the order of the table, each with the default relief.
 */
export const trips = (): readonly (readonly [name: string, svg: Svg])[] =>
  Object.entries(LANDS).map(([name, land]) => [name, paint(land)]);

/** What stands in the second and the third window of a way. */
const WAYS: Readonly<Record<string, readonly (readonly string[])[]>> = {
  forest: [
    [
      at(150, 50, 1.1, cloud),
      at(84, 222, 0.5, village.birch!),
      at(196, 214, 0.46, village.pine!),
      at(470, 212, 0.4, village.house!),
      at(600, 220, 0.56, village.well!),
      at(640, 316, 0.6, village.bellflower!),
    ],
    [
      at(560, 58, 1.2, cloud),
      at(90, 218, 0.5, village.bush!),
      at(230, 212, 0.5, village.blossom!),
      at(520, 214, 0.56, village.sign!),
      at(620, 222, 0.6, village.pine!),
      at(90, 318, 0.5, village.rock!),
    ],
  ],
  desert: [
    [
      at(96, 218, 0.5, desert.obelisk!),
      at(250, 212, 0.4, desert.mesa!),
      at(520, 214, 0.5, desert.stall!),
      at(630, 222, 0.56, desert.palm!),
      at(120, 318, 0.5, desert.amber!),
    ],
    [
      at(100, 222, 0.56, desert.cactus!),
      at(240, 214, 0.46, desert.idol!),
      at(560, 214, 0.44, desert.ribs!),
      at(640, 318, 0.5, desert.aloe!),
    ],
  ],
  temple: [
    [
      stars,
      at(90, 220, 0.5, temple.moongate!),
      at(250, 214, 0.5, temple.bamboo!),
      at(540, 214, 0.5, temple.urn!),
      at(640, 222, 0.52, temple.wisteria!),
      at(90, 314, 0.5, temple.lotus!),
    ],
    [
      stars,
      at(90, 222, 0.56, temple.column!),
      at(220, 216, 0.5, temple.relief!),
      at(540, 216, 0.46, temple.altar!),
      at(640, 220, 0.5, temple.bamboo!),
      at(600, 316, 0.46, temple.jade!),
    ],
  ],
};

/** Where pets walk, by the kind of their trip: three windows each. What stands at an edge reaches into the next one. */
export const petWays = (): readonly Svg[] =>
  Object.entries(WAYS).flatMap(([name, others]) => {
    // Each key of WAYS must also be a key of LANDS, which gives the colours for all three windows.
    const { colours, things } = LANDS[name]!;
    // Index 0 is the land's own window, followed by the two from WAYS. The `% 3` below and the
    // three reliefs rely on exactly two lists per way.
    const windows = [things, ...others.map((list) => list.join(''))];
    // Draws the window with its neighbours one width to the left and right, so that a thing cut
    // off at one edge continues at the edge of the next window. For window 0 the left neighbour is
    // `at(-1)`, the last one; for window 2 the right one is 3 % 3 = 0. This closes the three into
    // a ring.
    const around = (i: number): string =>
      [-1, 0, 1].map((step) => at(step * WIDTH, 0, 1, { art: windows.at((i + step) % 3)! })).join('');
    // Relief and things share the index, so the order of RELIEFS has to stay as it is for the
    // edges to meet. The result is flat: the three windows of a way stand together, the ways in
    // the order of WAYS.
    return RELIEFS.map((relief, i) => paint({ colours, things: around(i) }, relief));
  });
