// Ground. Every land has a field, one picture of 4 x 4 tiles that joins itself on all sides. Every other ground lies on top
// of it as sixteen tiles, one for each choice of covered corners, so any border between grounds can be built.
import type { Choices, Place } from '../brush/look';
import { chance, curve, darker, fill, idOf, lighter, oval, stroke, turn } from '../brush/paint';

const TILE = 100;
const GUTTER = 2; // every tile of a sheet is drawn a little beyond its sides, so that no seam shows at any zoom

const SIZE = TILE * 4;

/** What lies everywhere in a land: a colour with things strewn over it, four tiles wide and high. */
/** Draws one of many small things; `r` from 0 to 1 makes each a little different. */
type Draw = (r: number) => string;

function field(color: string, ...layers: readonly (readonly [count: number, seed: number, draw: Draw])[]): string {
  const sides = [-SIZE, 0, SIZE];
  const items = layers.flatMap(([count, seed, draw]) =>
    Array.from({ length: count }, (_, i) => {
      const x = chance(seed + i) * SIZE,
        y = chance(seed + i + 500) * SIZE,
        art = draw(chance(seed + i + 900));
      return sides
        .flatMap((dx) => sides.map((dy) => `<g transform="translate(${x + dx} ${y + dy})">${art}</g>`))
        .join('');
    }),
  );
  return `<rect x="-9" y="-9" width="${SIZE + 18}" height="${SIZE + 18}" fill="${color}"/>${items.join('')}`;
}

const patch = (color: string, opacity: number) => (r: number) =>
  fill(
    `-${50 + r * 30},0 -${20 + r * 20},-${18 + r * 12} 24,-${20 + r * 10} ` +
      `${50 + r * 24},4 20,${20 + r * 8} -26,${18 + r * 6}`,
    color,
    opacity,
  );
const tufts = (light: string, dark: string) => (r: number) =>
  stroke(r > 0.5 ? 'M-5 0L-7 -6M0 0L0 -9M5 0L7 -6' : 'M-3 0L-5 -5M2 0L4 -6', r > 0.75 ? light : dark, 2.4);
const blossom = (first: string, second: string) => (r: number) =>
  [0, 72, 144, 216, 288]
    .map(
      (a) =>
        `<g transform="rotate(${a}) translate(0 -3.2)">${fill(oval(0, 0, 2.2, 2.8), r > 0.5 ? first : second)}</g>`,
    )
    .join('') + fill(oval(0, 0, 1.8), r > 0.5 ? '#ffc93f' : '#ff9a3c');
const pebble = (light: string, dark: string) => (r: number) =>
  fill(oval(0, 1.6, 3 + r * 4, 2.2 + r * 2.4), dark) + fill(oval(0, 0, 3 + r * 4, 2 + r * 2.2), light);
/** Lines that the wind has drawn. */
const ripples = (color: string) => (r: number) =>
  [0, 9, 18]
    .map((y, i) =>
      stroke(
        `M${-26 - r * 14 + i * 9} ${y}Q${-10 + i * 5} ${y - 7} ${4 + i * 3} ${y}T${30 + r * 12 - i * 5} ${y - 1}`,
        color,
        2.6,
      ),
    )
    .join('');
const crack = (color: string) => (r: number) =>
  stroke(`M-${12 + r * 8} ${r * 6}l9 -5l7 6l10 -4l${4 + r * 6} 5M-3 1l-4 8`, color, 2.4);
const speck = (color: string) => (r: number) =>
  fill(oval(0, 0, 4.5 + r * 2), color, 0.25) + fill(oval(0, 0, 1.6 + r), color);

const fields = {
  grass: field(
    '#95d365',
    [12, 1, patch('#a4dd6e', 0.6)],
    [9, 40, patch('#82c655', 0.5)],
    [54, 80, tufts('#b5e884', '#6fb548')],
    [9, 200, blossom('#ffffff', '#ffe27a')],
  ),
  dune: field(
    '#f0cf8e',
    [12, 3, patch('#f8dfa6', 0.7)],
    [9, 44, patch('#e5bd78', 0.5)],
    [12, 83, ripples('#e2bc78')],
    [12, 210, pebble('#fbe8bc', '#c99a5c')],
  ),
  drift: field(
    '#e6effc',
    [14, 5, patch('#f9fcff', 0.9)],
    [9, 47, patch('#d2e1f6', 0.7)],
    [11, 87, ripples('#cfdef4')],
    [16, 220, speck('#a9c9f2')],
  ),
  cavern: field(
    '#8f9dc6',
    [12, 7, patch('#9dabd3', 0.6)],
    [10, 50, patch('#7f8db8', 0.6)],
    [13, 90, crack('#7280ad')],
    [18, 230, pebble('#b0bee0', '#6b79a6')],
    [9, 260, speck('#a0fff4')],
  ),
  height: field(
    '#8ccfae',
    [12, 9, patch('#9edcba', 0.6)],
    [9, 53, patch('#78bf9f', 0.5)],
    [50, 93, tufts('#b4ebcc', '#5fa98a')],
    [10, 240, blossom('#ffffff', '#ffd0e2')],
  ),
};

type Points = readonly (readonly [x: number, y: number])[];
/** One edge of a ground in a tile, and the way back round its covered side. */
interface Edge {
  readonly border: Points;
  readonly around: Points;
}

const QUARTER: Points = [
  [50, -40],
  [50, 0],
  [45, 30],
  [30, 45],
  [0, 50],
  [-40, 50],
]; // round the top left corner
const HALF: Points = [
  [-40, 50],
  [0, 50],
  [30, 45],
  [68, 56],
  [100, 50],
  [140, 50],
]; // below the two top corners
const rotate = (points: Points, quarters: number): Points =>
  quarters
    ? rotate(
        points.map(([x, y]) => [100 - y, x]),
        quarters - 1,
      )
    : points;

/** Borders and the way back round the covered side, for a choice of corners: 1 top left, 2 top right, 4 bottom right, 8 bottom left. */
function outline(mask: number): Edge[] {
  const one = (points: Points, around: Points, turns: number): Edge => ({
    border: rotate(points, turns),
    around: rotate(around, turns),
  });
  const corner = (turns: number): Edge => one(QUARTER, [[-40, -40]], turns);
  if (mask === 15 || mask === 0)
    return [
      {
        border: [],
        around: [
          [-40, -40],
          [140, -40],
          [140, 140],
          [-40, 140],
        ],
      },
    ];
  const bits = [0, 1, 2, 3].filter((i) => mask & (1 << i));
  if (bits.length === 1) return [corner(bits[0])];
  if (mask === 5 || mask === 10) return bits.map(corner);
  if (bits.length === 2)
    return [
      one(
        HALF,
        [
          [140, -40],
          [-40, -40],
        ],
        [3, 6, 12, 9].indexOf(mask),
      ),
    ];
  return [
    one(
      QUARTER,
      [
        [-40, 140],
        [140, 140],
        [140, -40],
      ],
      [0, 1, 2, 3].findIndex((i) => !(mask & (1 << i))),
    ),
  ];
}

const text = (points: Points): string => points.map(([x, y]) => `${x},${y}`).join(' ');
/**
 * The rock face at the far side of a chasm: as deep as the border faces the viewer, so it ends where the border turns away.
 * That of a height hangs from its near side, outside of what it covers.
 */
function face({ border, around }: Edge, depth: number, isHeight = false): string {
  const inside = around.reduce<readonly number[]>(
    ([x, y], point) => [x + point[0] / around.length, y + point[1] / around.length],
    [0, 0],
  );
  const directions = border.map((_, i) => {
    const [x0, y0] = border[Math.max(i - 1, 0)],
      [x1, y1] = border[Math.min(i + 1, border.length - 1)];
    return [x1 - x0, y1 - y0];
  });
  const [dx, dy] = directions[2],
    [x, y] = border[2];
  const side = Math.sign(-dy * (inside[0] - x) + dx * (inside[1] - y)) * (isHeight ? -1 : 1);
  const foot = border.map(([x, y], i): [number, number] => {
    const down = (side * directions[i][0]) / Math.hypot(...directions[i]);
    return [x, y + depth * Math.min(Math.max((down - 0.1) * 1.15, 0), 1)];
  });
  return `${curve(text(border), false)}${curve(text(foot.reverse()), false).replace('M', 'L')}Z`;
}

/** How a ground that lies on the field looks. */
interface Ground {
  readonly color: string;
  readonly line: string;
  /** Sand or grass along the water. */
  readonly bank?: string;
  /** The side of what stands out of the field. */
  readonly thick?: string;
  readonly water?: boolean;
  /** Three colours of the rock face at the far side of a chasm. */
  readonly wall?: readonly string[];
  /** Three colours of the rock face below the near side of a height. */
  readonly cliff?: readonly string[];
  detail(mask: number): string;
}

function tile(mask: number, { color, line, bank, thick, detail, water, wall, cliff }: Ground): string {
  const parts = outline(mask);
  const area = parts
    .map(({ border, around }) => {
      if (!border.length) return `M${text(around).replaceAll(' ', 'L')}Z`;
      return `${curve(text(border), false) + around.map(([x, y]) => `L${x} ${y}`).join('')}Z`;
    })
    .join('');
  const edges = parts
    .filter(({ border }) => border.length)
    .map(({ border }) => curve(text(border), false))
    .join('');
  const id = idOf(area),
    inner = [];
  const shoreline = (tint: string, width: number, opacity = 1): string =>
    edges ? stroke(edges, tint, width, opacity) : '';
  if (water)
    inner.push(
      shoreline(lighter(color, 0.35), 52, 0.5),
      shoreline('#ffffff', 31, 0.55),
      shoreline(lighter(color, 0.18), 26),
      shoreline('#ffffff', 10, 0.9),
    );
  if (!water || !edges) inner.push(detail(mask));
  if (wall)
    for (const [i, tint] of [2, 1, 0].entries())
      inner.push(
        ...parts.filter(({ border }) => border.length).map((part) => fill(face(part, [44, 30, 13][i]), wall[tint])),
      );
  if (!thick && !wall && !cliff && edges)
    inner.push(`<g transform="translate(0 5)">${stroke(edges, darker(color, 0.4), 7, 0.45)}</g>`);
  if (cliff && edges) inner.push(shoreline(lighter(color, 0.5), 12, 0.8));
  const cliffs = (cliff ?? []).map((_, i) =>
    parts.filter(({ border }) => border.length).map((part) => fill(face(part, [43, 30, 15][i], true), cliff![2 - i])),
  );
  return (
    cliffs.flat().join('') +
    (thick && edges ? `<g transform="translate(0 7)">${fill(area, thick)}${stroke(edges, line, 3)}</g>` : '') +
    (bank ? shoreline(line, 19) + shoreline(bank, 14) : shoreline(line, 5.5)) +
    `<clipPath id="${id}"><path d="${area}"/></clipPath><g clip-path="url(#${id})">${fill(area, color)}${inner.join('')}</g>`
  );
}

/** Small things inside a tile, clear of its sides, so that neighbours need not know of them. */
const strew =
  (count: number, seed: number, draw: Draw) =>
  (mask: number): string =>
    Array.from(
      { length: count },
      (_, i) =>
        `<g transform="translate(${16 + chance(seed + mask * 7 + i) * 68} ` +
        `${16 + chance(seed + mask * 13 + i + 60) * 68})">${draw(chance(seed + mask + i * 3))}</g>`,
    ).join('');

/** Four worn slabs a tile; `carved` puts a sign on some of them. */
const slabs =
  (tints: readonly string[], light: string, dark: string, carved = '') =>
  (mask: number): string => {
    let art = '';
    for (let row = 0; row < 2; row++) {
      for (let column = 0; column < 2; column++) {
        const x = column * 50,
          y = row * 50,
          r = chance(mask * 4 + row * 2 + column);
        art += fill(
          `${x + 4},${y + 9} ${x + 9},${y + 4} ${x + 41},${y + 4} ${x + 46},${y + 9} ` +
            `${x + 46},${y + 40} ${x + 41},${y + 45} ${x + 9},${y + 45} ${x + 4},${y + 40}`,
          tints[Math.floor(r * 3)],
        );
        art +=
          stroke(`M${x + 10} ${y + 6.5}L${x + 40} ${y + 6.5}`, light, 2.6) +
          stroke(`M${x + 10} ${y + 44}L${x + 40} ${y + 44}`, dark, 2.4);
        if (r > 0.88) art += stroke(`M${x + 5} ${y + 20}l9 -3l6 5l10 -4l5 6`, dark, 2);
        else if (carved && r > 0.7) art += `<g transform="translate(${x + 25} ${y + 25})">${carved}</g>`;
      }
    }
    return art;
  };

const cloud = (r: number): string =>
  (
    [
      ['#cfeafc', 4],
      ['#ffffff', 0],
    ] as const
  )
    .map(([color, y]) =>
      fill(`M-${20 + r * 6} ${y + 6}a8 8 0 0 1 5 -13a12 11 0 0 1 21 -4a9 9 0 0 1 13 7a6 6 0 0 1 2 10Z`, color),
    )
    .join('');

/** Lights that come and go on open water, and a ring that spreads. */
export const glitter =
  stroke('M-40 -8Q-28 -15 -16 -8T8 -8', '#ffffff', 4, 0.8) +
  stroke('M-10 10Q2 3 14 10T38 10', '#ffffff', 4, 0.6) +
  fill('30,-16! 32,-11 37,-9! 32,-7 30,-2! 28,-7 23,-9! 28,-11', '#ffffff');
export const ring = stroke(oval(0, 0, 54, 24), '#ffffff', 3.4, 0.7) + stroke(oval(0, 0, 32, 13), '#ffffff', 2.6, 0.45);

/** One of the many clouds that hide a part of a land. */
export const fogBank = (
  [
    ['#8f93c4', 10, 1],
    ['#c3c8ea', 0, 1],
    ['#e4e8fb', -9, 0.94],
  ] as const
)
  .map(([color, y, size]) =>
    turn(
      [
        [-98, 22, 52, 44],
        [-52, -18, 62, 56],
        [14, -34, 66, 58],
        [74, -6, 60, 54],
        [106, 30, 44, 38],
        [40, 38, 76, 48],
        [-34, 40, 78, 46],
      ]
        .map(([x, top, width, height]) => fill(oval(x!, top!, width!, height!), color))
        .join(''),
      0,
      y,
      0,
      size,
    ),
  )
  .join('');

const grounds: Choices<Ground> = {
  path: {
    color: '#dcb67e',
    line: '#8f7a44',
    detail: strew(6, 5, (r) =>
      r > 0.45
        ? fill(oval(0, 1.5, 4 + r * 3, 2.6 + r * 2), '#a67c4e') + fill(oval(0, 0, 4 + r * 3, 2.6 + r * 2), '#f0d4a4')
        : stroke('M-6 0Q0 -2 7 0', '#c49a62', 2.6),
    ),
  },
  stone: {
    color: '#a3a8be',
    line: '#5f5a78',
    thick: '#7d80a0',
    detail: slabs(['#c9ccda', '#bfc3d4', '#d3d5e0'], '#eceef6', '#9a9fb8'),
  },
  sand: {
    color: '#f4dfa2',
    line: '#b8a066',
    detail: strew(4, 9, (r) =>
      r > 0.75
        ? fill('0,-5! 2,-1 6,0! 2,2 0,6! -2,2 -6,0! -2,-1', '#ffb08a')
        : stroke(`M-${10 + r * 8} 0Q-5 -4 0 0T${10 + r * 8} 0`, '#dcc07c', 2.6),
    ),
  },
  snow: {
    color: '#f2f7ff',
    line: '#7f9cc8',
    thick: '#b4cbee',
    detail: strew(4, 17, (r) =>
      r > 0.7 ? fill(oval(0, 0, 2.4), '#b9d4f6') : fill(`-${12 + r * 10},0 0,-5 ${12 + r * 10},0 0,4`, '#dbe7fa'),
    ),
  },
  water: {
    color: '#45b2e6',
    line: '#9a8450',
    bank: '#ecd79a',
    water: true,
    detail: strew(3, 21, (r) =>
      stroke(`M-${9 + r * 8} 0Q-5 -4 0 0T${9 + r * 8} 0`, r > 0.5 ? '#8fdcfa' : '#2f96d0', 2.8),
    ),
  },
  knoll: {
    color: '#a6dd74',
    line: '#6d8a44',
    cliff: ['#d3ab80', '#b3875f', '#8a6350'],
    detail: strew(5, 61, tufts('#c4f096', '#7cbf50')),
  },
  // desert
  bluff: {
    color: '#f7dba6',
    line: '#a8744a',
    cliff: ['#e8ae74', '#cc8c58', '#a06a48'],
    detail: strew(3, 63, pebble('#fff0cc', '#cfa264')),
  },
  paving: {
    color: '#c99a66',
    line: '#8a6244',
    thick: '#a87850',
    detail: slabs(
      ['#ecc894', '#e4bc86', '#f2d3a2'],
      '#fbe6bf',
      '#bd8c58',
      stroke('M0 -9L9 0L0 9L-9 0ZM-3 0H3', '#5fb8ae', 3),
    ),
  },
  oasis: {
    color: '#3cc6c6',
    line: '#6f9440',
    bank: '#a2d764',
    water: true,
    detail: strew(3, 31, (r) =>
      r > 0.72
        ? fill('M0 0L10 -4A10 6 0 1 1 8 -6Z', '#5fbf5a') + fill(oval(-1, -2, 3), '#ffb0d0')
        : stroke(`M-${9 + r * 8} 0Q-5 -4 0 0T${9 + r * 8} 0`, '#9bf0e4', 2.8),
    ),
  },
  // snow
  trail: {
    color: '#c3cfe4',
    line: '#8b9cc0',
    detail: strew(5, 35, (r) =>
      r > 0.5
        ? pebble('#e4ecf8', '#95a5c6')(r - 0.4)
        : fill(oval(-4, 0, 5, 3), '#a9b8d4') + fill(oval(8, 4, 5, 3), '#a9b8d4'),
    ),
  },
  ice: {
    color: '#9fdcf6',
    line: '#6a9fd0',
    bank: '#f6faff',
    detail: strew(3, 39, (r) =>
      r > 0.55
        ? stroke('M-16 8L2 -10M-4 10L8 -2', '#e2f6ff', 4.5)
        : stroke('M-14 3L-3 -2L4 5L16 0M-3 -2L-6 -11M4 5L6 13', '#6fb9e2', 2.4),
    ),
  },
  melt: {
    color: '#3f9fdc',
    line: '#6a9fd0',
    bank: '#f6faff',
    water: true,
    detail: strew(3, 71, (r) =>
      r > 0.85
        ? fill(`-${10 + r * 8},2 -4,-6 ${8 + r * 6},-4 ${12 + r * 6},3 0,8`, '#e2f6ff', 0.9)
        : stroke(`M-${9 + r * 8} 0Q-5 -4 0 0T${9 + r * 8} 0`, '#8fdcfa', 2.8),
    ),
  },
  crag: {
    color: '#fafcff',
    line: '#8aa4d0',
    cliff: ['#c3d5f0', '#9db5de', '#7890c4'],
    detail: strew(3, 65, speck('#b9d4f6')),
  },
  // cave
  solid: {
    color: '#4b4886',
    line: '#36306a',
    cliff: ['#a3a8dc', '#7d80bc', '#5d5c9c'],
    detail: strew(3, 67, crack('#3d3974')),
  },
  gravel: {
    color: '#c9b9bc',
    line: '#6f6a92',
    detail: strew(8, 43, (r) => pebble('#e0d3d2', '#96869a')(r * 0.8)),
  },
  chasm: {
    color: '#2b1c52',
    line: '#5a5c94',
    wall: ['#7480b4', '#585c98', '#403a78'],
    detail: strew(3, 47, (r) =>
      r > 0.6
        ? speck(r > 0.8 ? '#ff8ae0' : '#5fe0ff')(r)
        : fill(`! -${12 + r * 14},16 -3,-${12 + r * 16} ${10 + r * 16},16`, '#382766') +
          fill(`! -${12 + r * 14},16 -3,-${12 + r * 16} 2,16`, '#463579'),
    ),
  },
  // temple
  terrace: {
    color: '#a2e0be',
    line: '#7c8a6c',
    cliff: ['#f4ebd2', '#d6c8a4', '#ab9c80'],
    detail: strew(5, 69, tufts('#c4f2d8', '#6fb898')),
  },
  marble: {
    color: '#c4b998',
    line: '#857c66',
    thick: '#a39878',
    detail: slabs(
      ['#f4ecd4', '#ebe1c4', '#faf4e2'],
      '#fffdf2',
      '#c9bd9a',
      stroke(oval(0, 0, 10), '#e0a94a', 3) + fill(oval(0, 0, 4), '#4fae9a'),
    ),
  },
  sky: { color: '#8fd2f8', line: '#6a8a74', wall: ['#d8c49a', '#b99a78', '#93789a'], detail: strew(1, 51, cloud) },
};

/** Sixteen full tiles of a wide ground, so that nobody sees a pattern: some differ, the others are bare. */
const wide =
  (ground: string, ...draws: readonly Draw[]) =>
  (number: number): string => {
    const draw = draws[number];
    const [x, y, r] = [1, 2, 3].map((seed) => chance(number * 7 + seed));
    const art = draw ? turn(draw(r), 36 + x * 28, 36 + y * 28, 0, 0.8 + r * 0.4) : '';
    return `<rect x="-9" y="-9" width="118" height="118" fill="${grounds[ground].color}"/>${art}`;
  };

const wave =
  (light: string, dark: string): Draw =>
  (r) =>
    stroke(`M-${16 + r * 10} 0Q-9 -5 0 0T${16 + r * 10} 0`, light, 3) +
    stroke(`M-${2 + r * 8} 13Q4 9 10 13T${20 + r * 6} 13`, dark, 2.8);
const cumulus: Draw = (r) =>
  fill(`! -${30 + r * 6},13 0,17 ${28 + r * 8},13 ${18 + r * 6},8 -${20 + r * 4},8`, '#bfe2fa') +
  fill(`M-${28 + r * 4} 10a11 11 0 0 1 6 -19a17 15 0 0 1 30 -7a13 12 0 0 1 19 10a9 9 0 0 1 2 16Z`, '#ffffff');

const open: Choices<(number: number) => string> = {
  water: wide('water', wave('#8fdcfa', '#2f96d0'), wave('#6ccaf2', '#3aa2da'), (r) =>
    wave('#8fdcfa', '#6ccaf2')(1 - r),
  ),
  oasis: wide(
    'oasis',
    wave('#9bf0e4', '#6adcd6'),
    wave('#7ee6de', '#33b4b8'),
    (r) => fill('M0 0L10 -4A10 6 0 1 1 8 -6Z', '#5fbf5a') + (r > 0.4 ? fill(oval(-1, -2, 3), '#ffb0d0') : ''),
    wave('#6adcd6', '#33b4b8'),
  ),
  ice: wide(
    'ice',
    (r) => stroke(`M-${18 + r * 12} 10L${2 + r * 8} -14M-6 14L${12 + r * 8} -5`, '#c4ecfc', 5),
    (r) => stroke(`M-${22 + r * 8} 4L-7 -3L3 6L${20 + r * 10} -2M-7 -3L-12 -17M3 6L7 ${18 + r * 6}`, '#7fc4e8', 2.4),
    (r) => fill(`-${26 + r * 8},3 -6,-${8 + r * 4} ${22 + r * 8},-4 ${26 + r * 6},5 2,10`, '#d6f1fd', 0.8),
    (r) =>
      fill(oval(0, 0, 3 + r * 2), '#d6f1fd') + fill(oval(14, 9, 2.4), '#d6f1fd') + fill(oval(-9, 13, 2), '#d6f1fd'),
  ),
  sky: wide(
    'sky',
    cumulus,
    (r) => stroke(`M-${30 + r * 6} 0Q-10 -6 8 -1T${30 + r * 6} -3M-12 10Q2 6 16 9`, '#b4e0fb', 5),
    (r) => cloud(1 - r),
    (r) => stroke(`M-${20 + r * 10} 4Q0 -3 ${24 + r * 6} 2`, '#a9dbfa', 6),
  ),
  chasm: wide(
    'chasm',
    (r) => fill(`! -${16 + r * 14},20 -4,-${14 + r * 14} ${14 + r * 14},20`, '#34235f') + speck('#5fe0ff')(r),
    speck('#ff8ae0'),
    (r) => fill(oval(0, 0, 30 + r * 8, 14 + r * 8), '#322060'),
  ),
};

const CELL = TILE + 2 * GUTTER;

/**
 * The sheet of a ground: 4 x 4 cells of 104 px, the tile in the middle of its cell. Tile number = 4 * row + column = the
 * choice of covered corners (number 0 is a second full tile); for fields it is the place in the pattern of 4 x 4 tiles.
 */
function sheet(art: (number: number) => string, window: (column: number, row: number) => Place): string {
  return Array.from({ length: 16 }, (_, number) => {
    const [column, row] = [number % 4, Math.floor(number / 4)];
    const [x, y] = window(column, row);
    return (
      `<svg x="${column * CELL}" y="${row * CELL}" width="${CELL}" height="${CELL}" ` +
      `viewBox="${x - GUTTER} ${y - GUTTER} ${CELL} ${CELL}">${art(number)}</svg>`
    );
  }).join('');
}

export const SHEET_SIZE = CELL * 4;
export const sheets: Choices<string> = Object.fromEntries([
  ...Object.entries(fields).map(([name, art]) => [
    name,
    sheet(
      () => art,
      (column, row) => [column * TILE, row * TILE],
    ),
  ]),
  ...Object.entries(grounds).map(([name, look]) => [
    name,
    sheet(
      (number) => tile(number, look),
      () => [0, 0],
    ),
  ]),
  ...Object.entries(open).map(([name, art]) => [`${name}-open`, sheet(art, () => [0, 0])]),
]);
