/*
 * Builds wide SVG backdrops from a table of moods, each a sky, a lamp colour and silhouettes
 * placed by hand. One template paints them from back to front, so later layers cover earlier ones.
 * The keys of the table become the names of the pictures, and `make.ts` uses them as file names,
 * so renaming a key moves its output.
 */
import type { Drawing } from './drawing';
import { mix, shapeOf } from './paintIcon';

/** Something that stands on the ground: its silhouette, the left edge, the foot and the size. */
type Thing = readonly [icon: string, x: number, foot: number, size: number];
interface Mood {
  /**
   * Six-digit hex colours, since `mix` reads exactly three pairs of digits. The bottom one also
   * fills the far silhouettes, which makes them seem to sink into the haze.
   */
  readonly sky: readonly [top: string, middle: string, bottom: string];
  /**
   * Goes into the gradient unmixed, at 17% in the centre and fading to nothing 660 units away.
   */
  readonly lamp: string;
  /** What stands far away, and what near. Panels cover the middle, so most of it stands where they leave gaps. */
  readonly far: readonly Thing[];
  /**
   * May be left out: outdoors the near hills are drawn all the same, indoors the layer then stays
   * empty.
   */
  readonly near?: readonly Thing[];
  /** Ground instead of mountains. */
  readonly isIndoors?: boolean;
}

/** In a row, each a little different in size. */
const several = (icon: string, size: number, foot: number, places: readonly number[]): readonly Thing[] =>
  places.map((x, i) => [icon, x, foot + ((i * 13) % 9), size * (1 - ((i * 7) % 5) / 16)]);

/** Behind the pages of windows: a place by lamplight, quiet enough to write on. */
const MOODS: Readonly<Record<string, Mood>> = {
  // Merging: a workshop.
  bg_hc_bj: {
    sky: ['#3a2c3c', '#2a2033', '#15121f'],
    lamp: '#ff7a34',
    isIndoors: true,
    far: [
      ['furnace', 150, 600, 300],
      ['cauldron', 560, 604, 190],
      ['anvil', 960, 606, 240],
    ],
  },
  // Pets: a meadow, a camp, a nest under the moon, the sea.
  bg_cw_001: {
    sky: ['#2b4650', '#20363c', '#111f22'],
    lamp: '#ffc45a',
    far: [...several('pine-tree', 190, 548, [20, 130, 1010, 1110, 1220]), ['fruit-tree', 400, 560, 220]],
    near: several('high-grass', 90, 648, [60, 260, 470, 700, 900, 1130, 1270]),
  },
  bg_cw_002: {
    sky: ['#4a2f3a', '#33222f', '#1a121c'],
    lamp: '#ff8a4a',
    far: [
      ['camping-tent', 200, 566, 220],
      ['barracks-tent', 950, 560, 240],
      ...several('flying-flag', 180, 540, [60, 470, 800, 1200]),
    ],
    near: [['campfire', 610, 650, 120]],
  },
  bg_cw_003: {
    sky: ['#342c5c', '#271f45', '#130f24'],
    lamp: '#c9a0ff',
    far: [
      ['crystal-growth', 60, 560, 210],
      ['crystal-growth', 1080, 560, 250],
      ['egyptian-temple', 500, 566, 330],
    ],
    near: [
      ['nest-eggs', 230, 660, 130],
      ['nest-eggs', 920, 658, 110],
    ],
  },
  bg_cw_004: {
    sky: ['#23486a', '#1b3650', '#0f1c2c'],
    lamp: '#8fdcff',
    far: [
      ['island', 120, 560, 240],
      ['lighthouse', 1090, 540, 260],
      ['shooner-sailboat', 600, 580, 170],
    ],
    near: [['sailboat', 930, 655, 100]],
  },
  // Draws: a library, an armoury, a treasury.
  bg_cj_001: {
    sky: ['#2c3362', '#222749', '#111427'],
    lamp: '#8fa8ff',
    isIndoors: true,
    far: [
      ...several('bookshelf', 250, 600, [20, 240, 900, 1120]),
      ['book-pile', 480, 604, 130],
      ['candle-light', 790, 604, 120],
    ],
  },
  bg_cj_002: {
    sky: ['#4a2c30', '#352027', '#1a1015'],
    lamp: '#ff9a4a',
    isIndoors: true,
    far: [
      ...several('knight-banner', 220, 420, [90, 330, 830, 1070]),
      ...several('sword-in-stone', 190, 604, [30, 230, 960, 1160]),
    ],
  },
  bg_cj_003: {
    sky: ['#2a4a4c', '#1f3638', '#101d20'],
    lamp: '#ffd77a',
    isIndoors: true,
    far: [
      ...several('greek-temple', 360, 612, [10, 1000]),
      ['porcelain-vase', 440, 604, 130],
      ['open-treasure-chest', 760, 606, 130],
    ],
  },
  // Talents: the tree that grows; the shelf of what was found.
  bg_tf_001: {
    sky: ['#274a3e', '#1d372f', '#0f1d1a'],
    lamp: '#b8ff9a',
    far: [['holy-oak', 453, 585, 460], ...several('birch-trees', 200, 556, [30, 210, 960, 1140])],
  },
  bg_tf_002: {
    sky: ['#43334c', '#302539', '#17121d'],
    lamp: '#ffbe6a',
    isIndoors: true,
    far: [...several('trophies-shelf', 260, 470, [60, 330, 780, 1050]), ...several('bookshelf', 230, 604, [0, 1140])],
  },
};

/**
 * The ridge runs from the left edge to the right, then `V768H0z` closes it along the bottom, so
 * the fill reaches down to the picture's edge. Its peaks and dips lie between 470 and 575, which
 * is why far things outdoors have their feet at about 540 to 580.
 */
const FAR_HILLS =
  'M0 560L90 520L150 545L260 470L330 530L430 500L520 560L640 510L760 575L860 520L980 560L1070 490L1160 540L1260 480L1366 545V768H0z';
const NEAR_HILLS = 'M0 640L120 600L220 650L360 590L470 655L620 610L780 670L930 620L1080 665L1220 605L1366 650V768H0z';
/**
 * Level ground from 598 down. Things that stand indoors have feet slightly below that, at 600 or
 * more, so no gap shows under them.
 */
const FLOOR = 'M0 598H1366V768H0z';

function paint({ sky, lamp, far, near = [], isIndoors = false }: Mood): string {
  // Every sky colour moves 24% towards a dark blue before use: `#3a2c3c` becomes `#2f2534`. The
  // order of the three is kept, as the destructuring relies on it.
  const [top, middle, bottom] = sky.map((color) => mix(color, '#0c101a', 0.24));
  const standing = (things: readonly Thing[]): string =>
    things
      .map(([icon, x, foot, size]) => {
        const scale = (size / 512).toFixed(3);
        // Silhouettes are drawn on a field of 512 and their foot is taken to be at 94% of its
        // height. The furnace at 150, foot 600, size 300 gets scale 0.586 and its top at 600 - 282
        // = 318. `shapeOf` throws for an unknown icon, so a misspelt name stops the whole run
        // instead of leaving a hole.
        return `<path transform="translate(${x} ${Math.round(foot - size * 0.94)}) scale(${scale})" d="${shapeOf(icon)}"/>`;
      })
      .join('');
  // Opacity sits on the groups, not on the paths: things and ground of one layer are blended as
  // one shape, and no darker patches appear where they overlap. The ground comes last in its group
  // with the same fill, so feet that reach below its edge merge into it. The darkened rim is
  // painted over everything else.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1366" height="768" viewBox="0 0 1366 768">
<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
<radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="683" cy="330" r="660"><stop offset="0" stop-color="${lamp}" stop-opacity=".17"/><stop offset="1" stop-color="${lamp}" stop-opacity="0"/></radialGradient>
<radialGradient id="edge" gradientUnits="userSpaceOnUse" cx="683" cy="384" r="900"><stop offset=".55" stop-color="#05070c" stop-opacity="0"/><stop offset="1" stop-color="#05070c" stop-opacity=".7"/></radialGradient></defs>
<path d="M0 0H1366V768H0z" fill="url(#sky)"/><path d="M0 0H1366V768H0z" fill="url(#lamp)"/>
<g fill="none" stroke="#f3dca6" stroke-opacity=".08"><circle cx="683" cy="330" r="180" stroke-width="1.5"/><circle cx="683" cy="330" r="196" stroke-width="6" stroke-dasharray="1.5 10"/><circle cx="683" cy="330" r="320"/><circle cx="683" cy="330" r="332" stroke-width="2"/><circle cx="683" cy="330" r="470" stroke-dasharray="3 9"/></g>
<g fill="${bottom}" opacity=".56">${standing(far)}<path d="${isIndoors ? FLOOR : FAR_HILLS}"/></g>
<g fill="#090d16" opacity=".6">${standing(near)}${isIndoors ? '' : `<path d="${NEAR_HILLS}"/>`}</g>
<path d="M0 0H1366V768H0z" fill="url(#edge)"/></svg>`;
}

/**
 * The size has to agree with the width, height and view box written in `paint`.
 */
export const moods = (): readonly (readonly [name: string, drawing: Drawing])[] =>
  Object.entries(MOODS).map(([name, mood]) => [name, { art: paint(mood), size: [1366, 768] }]);
