// Strokes that the things of all lands share: leaves, trunks, rocks, planks, crystals, gates, snow.
import type { Choices } from '../brush/look';
import { box, darker, fill, halo, lighter, mix, oval, shadow, shape, stroke, turn } from '../brush/paint';

/** A thing of the map, drawn with the middle of its foot at (0,0). */
export interface Scenery {
  /**
   * Y grows downwards, so what stands above the ground has negative y. Pieces are joined as text
   * and later ones cover earlier ones, so their order runs from back to front.
   */
  readonly art: string;
  /** Half the width that blocks the way. */
  readonly base: number;
  /** What it yields. */
  readonly gather?: string;
  /**
   * A gate or a door puts the thing among the `buildings` of draw.ts, which become figures with
   * skeletons.
   */
  readonly gate?: boolean;
  readonly door?: boolean;
  /** Drawn under everybody. */
  readonly flat?: boolean;
}

export const WOOD = '#a06a3c',
  STONE = '#b4b9cc',
  GOLD = '#ffc93f';

/** A clump of leaves: a scalloped ball with lit leaves above and dark ones below. */
export function foliage(x: number, y: number, w: number, h: number, color: string, bumps = 9) {
  // Two points for each bump, alternately outside the ellipse at 1.08 and inside it at 0.9. With 9
  // bumps these are 18 points, 20 degrees apart, and the inner ones carry the mark. The 0.2 turns
  // the ring a little, so that no bump points exactly sideways.
  const points = Array.from({ length: bumps * 2 }, (_, i) => {
    const angle = (i / bumps) * Math.PI + 0.2,
      r = i % 2 ? 0.9 : 1.08;
    return `${(x + Math.cos(angle) * w * r).toFixed(1)},${(y + Math.sin(angle) * h * r).toFixed(1)}${i % 2 ? '!' : ''}`;
  }).join(' ');
  // Nine leaves are strewn in a spiral. A step of 2.4 radians, about the golden angle, keeps them
  // from lining up, and the square root spreads them evenly over the area. They lie between 0.17
  // and 0.70 of the radius, well inside the notches at 0.9.
  const leaves = Array.from({ length: 9 }, (_, i) => {
    const a = i * 2.4,
      r = Math.sqrt((i + 0.5) / 9) * 0.72,
      px = x + Math.cos(a) * w * r,
      py = y + Math.sin(a) * h * r;
    // A smaller y is higher up, so leaves above the middle get the light and the others the dark
    // colour.
    return stroke(
      `M${px - 7} ${py}Q${px - 3} ${py + 6} ${px} ${py}Q${px + 3} ${py + 6} ${px + 7} ${py}`,
      py < y ? lighter(color, 0.45) : darker(color, 0.28),
      2.8,
    );
  }).join('');
  return shape(points, color, { shade: Math.min(w, h) * 0.3, rim: 4, inside: leaves });
}

/**
 * `w` is about half the thickness: for 10 the trunk is 14 wide at the top and its roots spread to
 * 32. The grain is placed by shares of width and height, so it fits any size.
 */
export const trunk = (w: number, h: number, color = WOOD) =>
  shape(
    `${-w * 0.7},${-h}! ${w * 0.7},${-h}! ${w * 0.75},${-h * 0.4} ${w * 1.6},-2! ${w * 0.6},-5 0,3 ${-w * 0.6},-5 ${-w * 1.6},-2! ` +
      `${-w * 0.75},${-h * 0.4}`,
    color,
    {
      shade: 7,
      inside: stroke(
        `M${-w * 0.2} ${-h * 0.7}L${-w * 0.25} ${-h * 0.3}M${w * 0.25} ${-h * 0.55}L${w * 0.3} ${-h * 0.2}`,
        darker(color, 0.35),
        3,
      ),
    },
  );

type Corner = readonly [x: number, y: number, mark: string];
/**
 * `y` is the height of the hem at its outer tips and the top lies `h` above it. The fringe hangs
 * up to 17 below `y`, which lets a tier overlap the one under it.
 */
export function pineTier(y: number, w: number, h: number, color: string) {
  // Half of the hem, from the side of the cone inwards. The x values are shares of the width, but
  // the drops below the hem are fixed lengths, so the fringe is equally deep on wide and narrow
  // tiers.
  const edge: [x: number, dy: number, mark: string][] = [
    [0.55, -h * 0.35, ''],
    [1, 0, '!'],
    [0.66, 3, ''],
    [0.5, 13, '!'],
    [0.2, 6, ''],
  ];
  const right = edge.map(([x, dy, mark]): Corner => [x * w, y + dy, mark]);
  // The outline goes from the top down the right side, through the middle of the hem and up the
  // left side. The mirrored half must be reversed, or the line would cross itself.
  const points: Corner[] = [
    [0, y - h, '!'],
    ...right,
    [0, y + 17, '!'],
    ...right.map(([x, dy, mark]): Corner => [-x, dy, mark]).reverse(),
  ];
  const needles = [
    [-0.35, 0.25],
    [0.2, 0.35],
    [0.5, 0.12],
    [-0.05, 0.1],
  ]
    .map(([x, up]) => `M${x * w} ${y - up * h}l5 9`)
    .join('');
  return shape(points.map(([x, y, mark]) => `${x},${y}${mark}`).join(' '), color, {
    shade: 12,
    rim: 4,
    inside: stroke(needles, darker(color, 0.3), 3),
  });
}

/**
 * `facet` is the lit face. Let it reuse corners of `points` so that its edge meets the outline, as
 * `ore` does with -18,-54 and 12,-56.
 */
export const rock = (points: string, facet: string, color = STONE) =>
  shape(`! ${points}`, color, { shade: 9, rim: 3.5, inside: fill(`! ${facet}`, lighter(color, 0.4), 0.8) });
/**
 * `n` planks need n - 1 seams: 3 planks on a width of 90 have them at 30 and 60. A single plank
 * has none.
 */
export const planks = (x: number, y: number, w: number, h: number, n: number, color = WOOD) =>
  shape(box(x, y, w, h, 3), color, {
    shade: 6,
    inside: Array.from({ length: n - 1 }, (_, i) =>
      stroke(`M${x + ((i + 1) * w) / n} ${y}V${y + h}`, darker(color, 0.4), 2.6),
    ).join(''),
  });
/**
 * Gives only the lines of the tiles, to be laid over a roof shape. They overshoot its edges, so
 * that no gap is left there.
 */
export const tiles = (x0: number, x1: number, y0: number, y1: number, slope: number, color: string) => {
  let rows = '';
  for (let y = y0 + 20, row = 0; y < y1 + 10; y += 20, row++) {
    // The roof widens downwards, by `slope` on each side at y1. From -200 to -100 with a slope of
    // 30 the first row, at -180, reaches out by 6 and the last, at -100, by 30.
    const out = ((y - y0) / (y1 - y0)) * slope;
    // Odd rows start half a tile further left, so that the joints are staggered.
    for (let x = x0 - out + (row % 2 ? -14 : 0); x < x1 + out + 14; x += 28)
      rows += stroke(
        `M${x} ${y - 9}Q${x + 1} ${y} ${x + 14} ${y}Q${x + 27} ${y} ${x + 28} ${y - 9}`,
        darker(color, 0.38),
        2.6,
      );
  }
  return rows;
};
/**
 * `x` is the middle of the window but `y` its upper edge. The bars come last, so that they lie
 * over the glass and its shine.
 */
export const pane = (x: number, y: number, w = 34, h = 36) =>
  shape(box(x - w / 2 - 4, y - 4, w + 8, h + 8, 4), '#fff0d0', 3) +
  shape(box(x - w / 2, y, w, h, 2), '#7fd4f4', {
    line: 2,
    shade: 5,
    inside: fill(`M${x - 10} ${y + h}L${x + 6} ${y}L${x + 14} ${y}L${x - 2} ${y + h}Z`, '#ffffff', 0.6),
  }) +
  stroke(`M${x} ${y}V${y + h}M${x - w / 2} ${y + h / 2}H${x + w / 2}`, '#fff0d0', 3.5);

/** A round body; unlike an oval it is shaded as deep as it is high. */
export const ball = (x: number, y: number, w: number, h = w) =>
  [0, 45, 90, 135, 180, 225, 270, 315]
    .map((a) => (a * Math.PI) / 180)
    .map((a) => `${(x + Math.cos(a) * w).toFixed(1)},${(y + Math.sin(a) * h).toFixed(1)}`)
    .join(' ');

/** A crystal that grows out of the ground at (x, y) and leans by some degrees. */
export const crystal = (x: number, y: number, w: number, h: number, color: string, lean = 0) =>
  turn(
    shape(`! ${-w * 0.42},2 ${-w * 0.55},${-h * 0.7} ${-w * 0.08},${-h} ${w * 0.5},${-h * 0.74} ${w * 0.42},2`, color, {
      shade: 3,
      rim: 2.6,
      inside:
        fill(
          `! ${-w * 0.6},${-h * 0.7} ${-w * 0.08},${-h} ${w * 0.02},${-h * 0.62} ${-w * 0.05},4 ${-w * 0.45},4`,
          mix(color, '#ffffff', 0.55),
          0.85,
        ) + stroke(`M${w * 0.02} ${-h * 0.62}L${w * 0.5} ${-h * 0.74}`, mix(color, '#ffffff', 0.5), 2),
    }),
    x,
    y,
    lean,
  );

/** The sign of everything that can be gathered: it twinkles. */
export const twinkle = (x: number, y: number, r = 9) =>
  halo(x, y, r * 1.5) +
  fill(
    `M${x} ${y - r}Q${x + r * 0.14} ${y - r * 0.14} ${x + r} ${y}Q${x + r * 0.14} ${y + r * 0.14} ${x} ${y + r}` +
      `Q${x - r * 0.14} ${y + r * 0.14} ${x - r} ${y}Q${x - r * 0.14} ${y - r * 0.14} ${x} ${y - r}Z`,
    '#ffffff',
  );

/**
 * (x, y) is the middle, and `w` and `h` are full measures, whereas `ball` takes half measures.
 */
const lump = (x: number, y: number, w: number, h: number, color: string) =>
  shape(
    `! ${x - w / 2},${y} ${x - w / 4},${y - h / 2} ${x + w / 3},${y - h / 2} ` +
      `${x + w / 2},${y + 1} ` +
      `${x + w / 8},${y + h / 2} ${x - w / 3},${y + h / 2}`,
    color,
    {
      line: 2,
      shade: 3,
      rim: 2,
      inside: fill(`! ${x - w / 4},${y - h / 2} ${x + w / 3},${y - h / 2} ${x},${y}`, '#ffffff', 0.65),
    },
  );

/** How something precious sits in its rock. */
type Hidden = Choices<(color: string) => string>;
/**
 * What lies in front of the rock. Each form that `ore` is given needs an entry here, while one in
 * `behind` is optional.
 */
const treasures: Hidden = {
  lumps: (color) =>
    [
      [-22, -24, 17, 14],
      [4, -38, 20, 17],
      [24, -14, 16, 13],
      [-4, -10, 13, 10],
    ]
      .map(([x, y, w, h]) => lump(x, y, w, h, color))
      .join(''),
  // Only a drop with a radius above 12 holds the small brown body with its four strokes, which
  // here is the one of 14. The smaller ones would have no room for it.
  drops: (color) =>
    [
      [-21, -22, 10],
      [7, -34, 14],
      [25, -13, 8],
      [-3, -9, 6],
    ]
      .map(([x, y, r]) =>
        shape(ball(x, y, r, r * 1.1), color, {
          line: 2,
          shade: r * 0.3,
          rim: 2,
          inside:
            fill(oval(x - r * 0.3, y - r * 0.4, r * 0.3, r * 0.2), '#ffffff') +
            (r > 12
              ? fill(oval(x + 1, y + 3, 3, 4.6), '#8a4a2c') +
                stroke(
                  `M${x - 5} ${y}l4 2M${x - 5} ${y + 7}l4 -2M${x + 7} ${y}l-4 2M${x + 7} ${y + 7}l-4 -2`,
                  '#8a4a2c',
                  1.8,
                )
              : ''),
        }),
      )
      .join(''),
  seam: (color) =>
    shape('! -43,-24 -30,-34 -15,-22 3,-38 17,-27 36,-38 42,-22 18,-12 3,-23 -14,-8 -30,-19 -44,-11', color, {
      line: 2,
      shade: 3,
      rim: 2.4,
      inside: stroke('M-34 -26L-16 -15L4 -30L20 -20', '#ffffff', 2.6),
    }),
  // The first three sit along the upper edge of the rock, whose top is at -56, and so break its
  // outline.
  nuggets: (color) =>
    [
      [-16, -53, 20, 16],
      [22, -45, 18, 15],
      [4, -60, 24, 20],
      [-24, -22, 14, 12],
      [14, -22, 17, 14],
    ]
      .map(([x, y, w, h]) => lump(x, y, w, h, color))
      .join(''),
  rods: (color) =>
    [
      [-25, -15, 13, 11],
      [1, -32, 18, 15],
      [24, -12, 15, 12],
    ]
      .map(([x, y, w, h]) => lump(x, y, w, h, color))
      .join(''),
};
const behind: Hidden = {
  // The feet of these crystals are hidden, because `ore` draws the rock after them. The middle one
  // starts at -40 and is 56 high, so it ends near -96, about 40 above the rock. The lumps of the
  // same form then lie in front.
  rods: (color) =>
    crystal(-24, -30, 16, 44, color, -26) + crystal(22, -34, 16, 42, color, 24) + crystal(-1, -40, 20, 56, color, -3),
};

/** A rock with something precious in it. */
export const ore = (stone: string, color: string, form: string): string =>
  shadow(50, 13) +
  (behind[form]?.(color) ?? '') +
  rock('-44,-4 -40,-30 -18,-54 12,-56 36,-34 44,-4 22,5 -24,5', '-36,-30 -18,-54 12,-56 24,-40 -8,-30', stone) +
  treasures[form](color) +
  twinkle(26, -56, 11);

/** The inside of a teleport gate, coloured from its rim to its middle. */
export const swirl = (x: number, y: number, w: number, h: number, [deep, middle, light]: readonly string[]): string =>
  fill(oval(x, y, w, h), deep) +
  fill(oval(x, y, w * 0.82, h * 0.82), middle) +
  fill(oval(x, y, w * 0.58, h * 0.58), light) +
  turn(
    stroke('M-78 6Q-76 -66 8 -68Q74 -62 68 8Q58 62 0 62Q-46 58 -44 8Q-38 -36 6 -34Q36 -28 30 4', '#ffffff', 9, 0.8),
    x,
    y,
    0,
    w / 100,
    h / 100,
  ) +
  halo(x, y, w * 0.8, 'glow', h * 0.8);

/** Snow that lies on something: its upper edge, and drops along the lower one. */
export const snow = (points: string, shade = 4) => shape(points, '#f6faff', { shade, rim: 0 });

/** A flat-topped leaf of grass or herb from (x, y) to its tip. */
export const blade = (x: number, y: number, tipX: number, tipY: number, color: string, w = 6) =>
  shape(
    `${x - w},${y}! ${(x + tipX) / 2 - w * 0.9},${(y + tipY) / 2 + 3} ${tipX},${tipY}! ` +
      `${(x + tipX) / 2 + w * 0.9},${(y + tipY) / 2 + 3} ${x + w},${y}!`,
    color,
    { line: 2.2, shade: 3, rim: 1.8 },
  );
