/*
 * Composes pictures as SVG text. Small helpers return pieces of markup for gradients, polygons and
 * blocks; the drawing functions join them, and `art` wraps the result in a picture whose origin is
 * its middle, with y growing downwards. Within a picture, what comes later in the text covers what
 * came before, so ink outlines go first. Gradient ids such as `top` recur between pictures, and
 * each picture has to define the ones its own shapes name. Lanterns, knife, cord and gifts are
 * constants built on loading, so what they use must be declared above them.
 */
import type { Drawing, Size } from './drawing';
import type { Paint } from './paintIcon';
import type { Pictures } from './pieces';

// The games of the feasts: the die and the ring of slabs around its square, the wheel and its knives, lanterns and gifts.

const INK = '#141018';

/**
 * Narrower than Drawing: the size is surely there, so a picture can be spread into a layer with a
 * place added, or given another size while its markup stays the same.
 */
interface Art {
  readonly art: string;
  readonly size: Size;
}
/** A picture with (0,0) in its middle. */
const art = (width: number, height: number, body: string): Art => ({
  size: [width, height],
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${-width / 2} ${-height / 2} ${width} ${height}">${body}</svg>`,
});

/**
 * A pair whose unit depends on its use: pixels for `area`, shares of the shape for `linear`, steps
 * of -1, 0 or 1 for the pips, and two face numbers in BESIDE.
 */
type Point = readonly [x: number, y: number];
/** Evenly spread from the first colour to the last. */
const stops = (colours: readonly string[]): string =>
  colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`).join('');
/** From one corner to the other: `end` is where it ends, as shares of the shape. */
const linear = (id: string, [x, y]: Point, ...colours: readonly string[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x}" y2="${y}">${stops(colours)}</linearGradient>`;
/**
 * The one `middle` serves for both axes, so the centre lies on the diagonal: 0.36 puts the light
 * at the upper left. Give at least two colours, since `stops` divides by their count less one;
 * three land at 0, 0.5 and 1.
 */
const radial = (id: string, middle: number, radius: number, ...colours: readonly string[]): string =>
  `<radialGradient id="${id}" cx="${middle}" cy="${middle}" r="${radius}">${stops(colours)}</radialGradient>`;
/**
 * One decimal keeps the markup short, and the polygon closes itself, so the first point needn't be
 * repeated. `look` is put in as raw attributes.
 */
const area = (points: readonly Point[], look: string): string =>
  `<polygon points="${points.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}" ${look}/>`;
/** A square that lies on the ground, seen from the front. */
const rhomb = (width: number, height: number, look: string): string =>
  `<path d="M0 ${-height}L${width} 0L0 ${height}L${-width} 0Z" ${look}/>`;
/** What one sees of a block below its top. */
const block = (width: number, height: number, thick: number, [left, right]: readonly [string, string]): string =>
  `<path d="M0 ${-height}L${width} 0V${thick}L0 ${height + thick}L${-width} ${thick}V0Z" ${inked(INK, 6)}/>
<path d="M${-width} 0L0 ${height}V${height + thick}L${-width} ${thick}Z" fill="${left}"/>
<path d="M${width} 0L0 ${height}V${height + thick}L${width} ${thick}Z" fill="${right}"/>`;
/**
 * The stroke lies half outside the shape, so a picture must leave room of half the width around
 * it. The inner half vanishes where faces are painted on top. Round joins keep sharp corners from
 * growing spikes.
 */
const inked = (fill: string, width: number): string =>
  `fill="${fill}" stroke="${INK}" stroke-width="${width}" stroke-linejoin="round"`;

/** Where the pips of each number lie: fields of a square, from 1 to 9. */
const PIPS = ['5', '19', '159', '1379', '13579', '134679'].map((fields) =>
  [...fields].map((field): Point => [((Number(field) - 1) % 3) - 1, Math.floor((Number(field) - 1) / 3) - 1]),
);
/** What one sees at the left and right of the number on top. */
const BESIDE: readonly Point[] = [
  [2, 3],
  [3, 1],
  [1, 2],
  [2, 1],
  [1, 3],
  [3, 2],
];

/**
 * `half` and `low` are half the width and half the height of the top, `tall` is the height of the
 * sides. A slanted edge is about 104 long, close to the 102 of an upright one, so the faces look
 * like squares.
 */
const DIE = { half: 90, low: 52, tall: 102 };
/** The die that has landed, with its number up. */
function die(number: number): Drawing {
  // The number must be from 1 to 6, as it indexes BESIDE and PIPS. A 1 on top shows 2 at the left
  // and 3 at the right; no row of BESIDE holds the top number or the one that makes seven with it,
  // which would lie underneath.
  const { half, low, tall } = DIE;
  // The height of the middle of the top, -51. With it the die reaches from -103 to 103 and so
  // stands centred in its picture.
  const up = -tall / 2;
  /** A face by its first corner and the ways to the next two. */
  const faces = [
    { from: [0, up - low], along: [half, low], down: [-half, low], fill: 'top', number },
    { from: [-half, up], along: [half, low], down: [0, tall], fill: 'left', number: BESIDE[number - 1]![0] },
    { from: [0, up + low], along: [half, -low], down: [0, tall], fill: 'right', number: BESIDE[number - 1]![1] },
  ] as const;
  // The three faces are drawn by the same code as unit squares; only `from`, `along` and `down`
  // tell how each is slanted.
  const drawn = faces.map(({ from, along, down, fill, number: pips }) => {
    // Turns shares of a face into pixels. The middle of the top, 0.5 and 0.5, gives x = 45 - 45 =
    // 0 and y = -103 + 26 + 26 = -51.
    const at = (u: number, v: number): Point => [
      from[0] + along[0] * u + down[0] * v,
      from[1] + along[1] * u + down[1] * v,
    ];
    // A circle of 24 corners, 15 degrees apart, computed on the flat face and then moved by `at`.
    // This way it is squeezed just as its face is, which a circle element wouldn't be.
    const pip = (u: number, v: number, radius: number, look: string): string =>
      area(
        Array.from({ length: 24 }, (_, i) =>
          at(u + radius * Math.cos((i * Math.PI) / 12), v + radius * Math.sin((i * Math.PI) / 12)),
        ),
        look,
      );
    // A lone pip is larger and, below, red; `face` makes the same exception.
    const radius = pips === 1 ? 0.18 : 0.1;
    // Drawn in by 4 percent, about 4 pixels, because the stroke of 10 with round joins adds 5
    // around them. That gives the face its round corners without making it larger than the die.
    const corners = [at(0.04, 0.04), at(0.96, 0.04), at(0.96, 0.96), at(0.04, 0.96)];
    return (
      area(corners, `fill="url(#${fill})" stroke="url(#${fill})" stroke-width="10" stroke-linejoin="round"`) +
      PIPS[pips - 1]!.map(([x, y]) => {
        // Steps of -1, 0 and 1 become 0.25, 0.5 and 0.75 of the face. For a 2, fields 1 and 9 give
        // pips at 0.25, 0.25 and at 0.75, 0.75.
        const [u, v] = [0.5 + x * 0.25, 0.5 + y * 0.25];
        // The pale spot sits towards the first corner of the face and stays within its pip: its
        // far edge is at about 0.83 of the radius.
        return (
          pip(u, v, radius, `fill="${pips === 1 ? '#d7342f' : '#3b1d2e'}"`) +
          pip(u - radius * 0.2, v - radius * 0.2, radius * 0.55, 'fill="#fff" fill-opacity=".16"')
        );
      }).join('')
    );
  });
  // The six outer corners of the whole die. It is inked before the faces, so only the outer 12 of
  // its stroke of 24 remain to be seen; the 28 added to the size leave 14 on each side for them.
  const outline = `M0 ${up - low}L${half} ${up}V${-up}L0 ${low - up}L${-half} ${-up}V${up}Z`;
  return art(
    2 * half + 28,
    2 * low + tall + 28,
    `<defs>${linear('top', [1, 1], '#fffaf0', '#ffe9bd')}${linear('left', [0, 1], '#ffdf9f', '#f0b35c')}${linear('right', [0, 1], '#eeb05e', '#c1722f')}</defs>
<path d="${outline}" ${inked(INK, 24)}/>${drawn.join('')}`,
  );
}

/** A face of the die whose number one may choose. */
const face = (spots: readonly Point[]): Drawing =>
  art(
    146,
    146,
    `<defs>${linear('gold', [1, 1], '#fff6c8', '#ffd065', '#e08a2e')}</defs>
<rect x="-65" y="-65" width="130" height="130" rx="27" fill="${INK}"/><rect x="-59" y="-59" width="118" height="118" rx="22" fill="url(#gold)"/>
<rect x="-53" y="-53" width="106" height="106" rx="17" fill="none" stroke="#fffbe6" stroke-width="3" stroke-opacity=".6"/>
${spots
  .map(([x, y]) => {
    const [radius, fill] = spots.length > 1 ? [12, '#4a2218'] : [20, '#c92a25'];
    return `<circle cx="${x * 31}" cy="${y * 31}" r="${radius}" fill="${fill}"/><circle cx="${x * 31 - 3}" cy="${y * 31 - 3}" r="${radius / 3}" fill="#fff" fill-opacity=".22"/>`;
  })
  .join('')}`,
  );

/**
 * The top runs from light at the far corner to dark at the near one, while the sides have one flat
 * colour each. `rim` is the band around the top, `line` the thin rhomb further in.
 */
interface Slab {
  readonly top: readonly [light: string, dark: string];
  readonly sides: readonly [left: string, right: string];
  readonly rim: string;
  readonly line: string;
}
const BLUE: Slab = { top: ['#5d7fc4', '#3f5c9d'], sides: ['#2b3f75', '#1f2f5b'], rim: '#9db8ee', line: '#cfe0ff' };
const VIOLET: Slab = { top: ['#b66ac0', '#8b4a9e'], sides: ['#66337a', '#4d2560'], rim: '#e5aef0', line: '#ffdcff' };
const GOLD: Slab = { top: ['#ffd269', '#f09a35'], sides: ['#b25f1e', '#8a4414'], rim: '#fff0b0', line: '#fff8d8' };
/**
 * Drawn at both sizes, so that a lit slab fits exactly over a common one or over a golden corner.
 */
const LIT: Slab = { top: ['#fff3b8', '#ffc24a'], sides: ['#e08a2e', '#b8611c'], rim: '#ffffff', line: '#ffffff' };

/**
 * Only the body grows with `size`; rim, inner line and strokes keep their width, so a corner of
 * 1.18 has the same edge as its neighbours. The rim is a full rhomb of which the smaller top
 * leaves a border free.
 */
const slab = ({ top, sides, rim, line }: Slab, size = 1): Drawing => {
  // A block reaches from -height to height + thick, so its middle is at half its thickness. The
  // shift up by that half centres it: at size 1, from -37.5 and 54.5 to -46 and 46, in a picture
  // 102 high.
  const [width, height, thick] = [66 * size, 37.5 * size, 17 * size];
  return art(
    2 * width + 10,
    2 * height + thick + 10,
    `<defs>${linear('top', [0, 1], ...top)}</defs><g transform="translate(0 ${-thick / 2})">
${block(width, height, thick, sides)}
${rhomb(width, height, `fill="${rim}"`)}${rhomb(width - 7, height - 4, 'fill="url(#top)"')}
${rhomb(width - 19, height - 11, `fill="none" stroke="${line}" stroke-width="2" stroke-opacity=".55"`)}</g>`,
  );
};

/** The ring of the dice: common slabs by turns blue and violet, golden corners, and the one on which the hero stands. */
export const slabs = (): Pictures => ({
  bg_kfkh_003: slab(GOLD, 1.18),
  bg_kfkh_004: slab(BLUE),
  slab_violet: slab(VIOLET),
  slab_lit: slab(LIT),
  slab_corner_lit: slab(LIT, 1.18),
});

/** The square within the ring. */
export function square(): Drawing {
  // Built like a slab, with the same shift by half the thickness, but with sides of plain ink.
  // Rings, star and ellipse are shares of these numbers and follow when they change.
  const [width, height, thick] = [322, 183, 14];
  // Sixteen corners, 22.5 degrees apart. Width and height scale them separately, which lays the
  // star flat on the ground.
  const star = Array.from({ length: 16 }, (_, i): Point => {
    // Odd corners are the notches at 0.2. Of the even ones, 0, 4, 8 and 12 are the long points
    // along the axes, and 2, 6, 10 and 14 the short ones between them.
    const far = i % 2 ? 0.2 : i % 4 ? 0.33 : 0.52;
    return [Math.cos((i * Math.PI) / 8) * far * width, Math.sin((i * Math.PI) / 8) * far * height];
  });
  return art(
    2 * width + 12,
    2 * height + thick + 12,
    `<defs>${radial('ground', 0.5, 0.6, '#8e5a6a', '#5a3157', '#3a1f45')}</defs><g transform="translate(0 ${-thick / 2})">
${block(width, height, thick, [INK, INK])}
${rhomb(width, height, 'fill="#c98a4c"')}${rhomb(width - 11, height - 6, 'fill="url(#ground)"')}
${[0.86, 0.7].map((part) => rhomb(width * part, height * part, 'fill="none" stroke="#e8a860" stroke-width="2" stroke-opacity=".4"')).join('')}
${area(star, 'fill="#e8a860" fill-opacity=".28"')}
<ellipse rx="${width * 0.56}" ry="${height * 0.56}" fill="none" stroke="#e8a860" stroke-width="3" stroke-opacity=".45"/></g>`,
  );
}

/**
 * The number is odd, so by turns of two colours the last field would match the first, its
 * neighbour; the wheel gives it a colour of its own. One field spans 14.4 degrees.
 */
const FIELDS = 25;
const RADIUS = 168;
/** The wheel at rest. Fields are counted from its lowest point, against the clock; each has a dark lamp on the rim. */
export function wheel(): Drawing {
  // Gives "x y" with a single space, ready for a path; the lamps below split it there. Fractions
  // of a field are welcome.
  const at = (field: number, far: number): string => {
    // With y downwards, a quarter turn points to the lowest place, and subtracting moves to the
    // right and then up, against the clock. Field 0 starts straight below, field 6.25 would lie at
    // the right.
    const angle = Math.PI / 2 - (field * 2 * Math.PI) / FIELDS;
    return `${(Math.cos(angle) * far).toFixed(1)} ${(Math.sin(angle) * far).toFixed(1)}`;
  };
  const fields = Array.from({ length: FIELDS }, (_, i) => {
    // The inner ends lie under the ink disc of 74 that is drawn later, so no gap shows at the hub.
    // The outer ends at 146 leave 2 of the ink disc of 148 as a line.
    const [near, far] = [70, RADIUS - 22];
    const fill = i % 2 ? '#f6ead0' : i === FIELDS - 1 ? '#e07a5c' : '#d8453f';
    // Half a field further is its middle, and 157 is the middle of the brass ring between 148 and
    // 166. Whoever lays `lamp` on a field must use the same place; its bright core of 4.8 just
    // covers the dark 4.6.
    const [x, y] = at(i + 0.5, RADIUS - 11).split(' ');
    // The outer arc runs against the clock, sweep 0, and the inner one returns with it, sweep 1.
    // Swapped flags would bend the arcs the wrong way.
    return `<path d="M${at(i, near)}L${at(i, far)}A${far} ${far} 0 0 0 ${at(i + 1, far)}L${at(i + 1, near)}A${near} ${near} 0 0 1 ${at(i, near)}Z" fill="${fill}" stroke="${INK}" stroke-width="1.5"/>
<circle cx="${x}" cy="${y}" r="6.500" fill="${INK}"/><circle cx="${x}" cy="${y}" r="4.600" fill="#7a2b25"/>`;
  });
  return art(
    2 * RADIUS + 16,
    2 * RADIUS + 16,
    `<defs>${radial('sun', 0.36, 0.8, '#fff7c4', '#ffcb45', '#f08a28')}${linear('brass', [1, 1], '#ffe9b5', '#cf9f5c', '#7a4e2a')}</defs>
<circle r="${RADIUS + 3}" fill="${INK}"/><circle r="${RADIUS - 2}" fill="url(#brass)"/><circle r="${RADIUS - 20}" fill="${INK}"/>${fields.join('')}
<circle r="74" fill="${INK}"/><circle r="69" fill="url(#sun)"/>
<g stroke="${INK}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" fill="none"><path d="M-34 -14q10 -13 21 0"/><path d="M-26 20q26 26 52 0z" fill="#8c2a22"/></g>
<circle cx="24" cy="-10" r="10" fill="${INK}"/><circle cx="27" cy="-14" r="3.600" fill="#fff"/>
<circle cx="-44" cy="10" r="9" fill="#ff7a4a" fill-opacity=".55"/><circle cx="44" cy="10" r="9" fill="#ff7a4a" fill-opacity=".55"/>`,
  );
}

/** Lies on the lamp of a field that is free. */
const lamp = art(
  18,
  18,
  `<circle r="8.500" fill="#7dffb0" fill-opacity=".25"/><circle r="4.800" fill="#7dffb0"/><circle cx="-1.200" cy="-1.200" r="1.800" fill="#fff"/>`,
);

/**
 * Has no strokes of its own, so the group around its first use can give it one as outline; the
 * second copy covers the inner half. It counts on the gradients `blade` and `grip` of the picture
 * that uses it.
 */
const KNIFE = `<path d="M0 -51L11 -26V11H-11V-26Z" fill="url(#blade)"/><rect x="-14" y="9" width="28" height="8" rx="4" fill="#e9b25a"/>
<rect x="-6" y="17" width="12" height="26" rx="4" fill="url(#grip)"/><circle cy="46" r="6" fill="#e9b25a"/>`;
/** Its point up, as it flies. */
const knife = art(
  34,
  109,
  `<defs>${linear('blade', [1, 0], '#f4fbff', '#b8cbe0', '#7f95b4', '#5d7394')}${linear('grip', [1, 0], '#e8564a', '#8f2430')}</defs>
<g stroke="${INK}" stroke-width="6" stroke-linejoin="round">${KNIFE}</g>${KNIFE}<path d="M-6 24h12M-6 31h12M-6 38h12" stroke="#ffb9a0" stroke-width="2" stroke-opacity=".6"/>`,
);

/** Of paper. Large ones have a window, in which a prize hangs. */
function lantern([light, body, dark]: readonly [string, string, string], height = 190): Art {
  // Only the default height has a window; 64, 112 and 130 are closed lanterns.
  const hasWindow = height === 190;
  // Drawn at full size whatever the height, so the numbers inside needn't be scaled.
  const large = art(
    150,
    190,
    `<defs>${radial('paper', 0.48, 0.6, light, body, dark)}${radial('window', 0.5, 0.5, '#fffbe0', '#ffe9ae', '#ffb858')}</defs>
<path d="M0 -95V-70" stroke="${INK}" stroke-width="6"/><path d="M0 -95V-70" stroke="#cf9f5c" stroke-width="2.500"/>
<rect x="-26" y="-74" width="52" height="14" rx="4" ${inked('#cf9f5c', 5)}/><ellipse cy="-8" rx="68" ry="56" ${inked('url(#paper)', 6)}/>
${[-44, -22, 22, 44].map((x) => `<path d="M${x * 0.4} -62Q${x * 1.5} -8 ${x * 0.4} 46" fill="none" stroke="${dark}" stroke-width="2.500" stroke-opacity=".6"/>`).join('')}
${hasWindow ? `<circle cy="-8" r="43" fill="${INK}"/><circle cy="-8" r="40" fill="#e9b25a"/><circle cy="-8" r="36" fill="url(#window)"/>` : ''}
<rect x="-24" y="44" width="48" height="12" rx="4" ${inked('#cf9f5c', 5)}/>
<path d="M-8 58v24M0 58v30M8 58v24" stroke="${INK}" stroke-width="7" stroke-linecap="round"/><path d="M-8 58v24M0 58v30M8 58v24" stroke="#ffb340" stroke-width="3" stroke-linecap="round"/>`,
  );
  // Only the outer size changes and the view box stays, so the whole lantern shrinks with its
  // lines and keeps its shape: a height of 64 gives a width of about 50.5.
  return { ...large, size: [(150 * height) / 190, height] };
}
/**
 * Light, body and dark, from the middle of the paper outwards; dark also draws the ribs.
 */
const LANTERNS = {
  red: ['#ff9a6a', '#e8453a', '#a4222a'],
  violet: ['#e0a8ff', '#9a58d8', '#5b2c98'],
  gold: ['#ffe28a', '#f5a233', '#b8611c'],
} as const;

/**
 * Can't go past 6, as the tables behind `die` have six entries. The chosen faces get their number
 * from their place in PIPS instead.
 */
const FACES = [1, 2, 3, 4, 5, 6];
/** Below `image/feast`. */
export const feast = (): Pictures => ({
  ...Object.fromEntries(FACES.map((number) => [`die_${number}`, die(number)])),
  ...Object.fromEntries(PIPS.map((spots, i) => [`face_${i + 1}`, face(spots)])),
  lantern_red: lantern(LANTERNS.red),
  knife,
  lamp,
});

const GIFT: Size = [180, 150];
/**
 * The curve doesn't reach its control point at 22: its middle is at 6, which is 16 below its ends
 * and within the height of 30. At 180 wide it spans a whole gift.
 */
const CORD = art(
  180,
  30,
  `<path d="M-90 -10Q0 22 90 -10" fill="none" stroke="${INK}" stroke-width="5"/><path d="M-90 -10Q0 22 90 -10" fill="none" stroke="#cf9f5c" stroke-width="2"/>`,
);
const { red, violet, gold } = LANTERNS;
/**
 * The middle lantern is set 8 lower than the outer two, as the cord sags there. Each entry needs a
 * `y`, because the gift with two rows copies them all 72 lower.
 */
const row = [
  { ...CORD, y: -56 },
  { ...lantern(red, 64), x: -58, y: -28 },
  { ...lantern(violet, 64), y: -20 },
  { ...lantern(gold, 64), x: 58, y: -28 },
];
/**
 * The paint passed as `front` goes to the inlay; the front of a stall is wood.
 */
const stall = (front: Paint, size: number) => ({ icon: 'shop', front: 'wood', inlay: front, size }) as const;

/** What lies on the cards of a feast's gifts, from a bundle of lanterns to the whole night market. */
const GIFTS: readonly Drawing[] = [
  {
    size: GIFT,
    layers: [
      { ...lantern(gold, 112), x: -46, y: 12, lean: 14 },
      { ...lantern(violet, 112), x: 46, y: 12, lean: -14 },
      { ...lantern(red, 130) },
    ],
  },
  { icon: 'swap-bag', front: 'azure', inlay: 'gold', size: 150 },
  {
    size: GIFT,
    layers: [...row, ...row.map((one) => ({ ...one, y: one.y + 72 }))],
  },
  {
    size: GIFT,
    layers: [
      { icon: 'id-card', front: 'gold', inlay: 'ruby', size: 70, x: 36, y: -42, lean: 16 },
      { icon: 'present', front: 'violet', inlay: 'gold', size: 128, y: 12 },
    ],
  },
  { ...stall('ruby', 150) },
  {
    size: GIFT,
    layers: [
      ...row,
      { ...stall('azure', 84), x: -46, y: 34 },
      { ...stall('ember', 84), x: 46, y: 34 },
      { ...stall('ruby', 96), y: 26 },
    ],
  },
];
/**
 * The order of GIFTS gives the numbers, from bg_gift_1 for the bundle of lanterns to bg_gift_6 for
 * the market. The drawings were made on loading and are shared between calls; only the record is
 * new.
 */
export const feastGifts = (): Pictures => Object.fromEntries(GIFTS.map((gift, i) => [`bg_gift_${i + 1}`, gift]));
