/*
 * Builds SVG text for five ringed planets, a spiral rift and a night sky. Each picture is painted
 * from back to front, so the order of the pieces in its text decides what covers what. The planets
 * come from a table of colours and surface marks, the rift from computed outlines and a ring of
 * stones, and the sky from scattered circles and ellipses. Nothing depends on chance: even the sky
 * draws its numbers from a fixed seed, so the same arguments give the same text.
 */
import type { Drawing } from './drawing';

// What one sees among the stars: the planets that fall on the town, the rift, and the sky behind them.

const INK = '#2a1c3a';

interface Planet {
  readonly colours: Readonly<Record<'light' | 'body' | 'dark', string>> & {
    /**
     * A pair where the other colours are single strings, hence the intersection with the record.
     * The two become the ends of an upright gradient.
     */
    readonly ring: readonly [top: string, bottom: string];
  };
  /**
   * SVG shapes in the 450 by 450 space of the picture, around the middle at 225 225. They are
   * clipped to the globe of radius 122, so they may run past its edge: the bands of the second
   * planet start at x 100, while the globe starts at 103.
   */
  readonly marks: string;
}
/**
 * Fill and outline sit on the group and the shapes inherit them, so the shapes should bring no
 * fill of their own. A planet with two fills joins two groups, as the last one does.
 */
const edged = (fill: string, shapes: string): string =>
  `<g fill="${fill}" stroke="${INK}" stroke-width="3">${shapes}</g>`;

/** Steel, morning, shadow, flame and frost. */
const PLANETS: readonly Planet[] = [
  {
    colours: { light: '#c8d2ea', body: '#7f8cab', dark: '#39415e', ring: ['#e8c890', '#9a7040'] },
    marks: edged(
      '#5f6a88',
      '<circle cx="170" cy="172" r="23"/><circle cx="288" cy="160" r="15"/><circle cx="262" cy="268" r="30"/><circle cx="178" cy="282" r="13"/>',
    ),
  },
  {
    colours: { light: '#fff4c0', body: '#f0c24c', dark: '#a8661c', ring: ['#fff6d6', '#d8a048'] },
    marks: `<g fill="#fff2b8" fill-opacity=".9"><path d="M100 190q60-22 120 0t130-8v26q-70 16-130 0t-120 8z"/><path d="M100 262q60-16 120 4t130-8v16q-70 20-130 2t-120 4z"/></g>
${edged('#ffffff', '<path d="M225 128l9 22 23 2-18 15 6 23-20-12-20 12 6-23-18-15 23-2z"/>')}`,
  },
  {
    colours: { light: '#d9a8ff', body: '#8a4fd0', dark: '#3a1a70', ring: ['#f0c8ff', '#8a50c4'] },
    marks: `<path d="M226 226q26-22 44 8t-22 52-82-8-6-96 104-20 58 100" fill="none" stroke="#c98cff" stroke-width="9" stroke-linecap="round"/>
<g fill="#fff"><circle cx="160" cy="160" r="4"/><circle cx="296" cy="200" r="5"/><circle cx="200" cy="306" r="4"/></g>`,
  },
  {
    colours: { light: '#ffb45a', body: '#e8622a', dark: '#7a1c1c', ring: ['#ffd27a', '#c4502a'] },
    marks: `<g fill="none" stroke="#ffe07a" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"><path d="M120 210l44 18 30-30 46 34 34-14 50 30"/><path d="M194 198l-8-54 26-30"/><path d="M240 232l6 50-30 40"/></g>
<path d="M120 210l44 18 30-30 46 34 34-14 50 30" fill="none" stroke="#fff6c8" stroke-width="3"/>`,
  },
  {
    colours: { light: '#e6fbff', body: '#6fc6f0', dark: '#2a5ca0', ring: ['#e8fbff', '#6ca8dc'] },
    marks:
      edged(
        '#f2fcff',
        '<path d="M110 178q40 30 70 4t60 10 50-14 50 6V90H110z"/><path d="M150 330q10-44 50-36t60 0 40 40z"/>',
      ) + edged('#c9f0ff', '<path d="M170 232l22-34 22 34-22 26zM258 246l16-26 16 26-16 20z"/>'),
  },
];

/**
 * The ring has to pass behind the globe and in front of it, so it is drawn twice, each time cut to
 * one half. Far half, globe and near half follow each other in the text, and swapping them would
 * break the illusion.
 */
function paintPlanet({ colours: { light, body, dark, ring }, marks }: Planet): Drawing {
  // Draws the whole ellipse and lets the clip keep one half. The clip sits inside the turned
  // group, so the cut follows the long axis of the tilted ring. The two clips overlap by one unit,
  // y 225 to 226, which leaves no gap at the seam. The second paint closes the `stroke` attribute
  // itself and opens `stroke-opacity`, whose last quote comes from the template.
  const half = (part: string): string =>
    `<g transform="rotate(-20 225 225)"><g clip-path="url(#${part})">${[
      ['url(#ring)', 24],
      ['#fff" stroke-opacity=".35', 4],
    ]
      .map(
        ([paint, width]) =>
          `<ellipse cx="225" cy="225" rx="206" ry="52" fill="none" stroke="${paint}" stroke-width="${width}"/>`,
      )
      .join('')}</g></g>`;
  // The dark edge of the ring: 34 wide under a band of 24, so 5 show on either side. It must come
  // before `half` of the same part, or it would cover the band.
  const rim = (part: string): string =>
    `<g transform="rotate(-20 225 225)"><ellipse clip-path="url(#${part})" cx="225" cy="225" rx="206" ry="52" fill="none" stroke="${INK}" stroke-width="34"/></g>`;
  // Ring and edge reach 206 + 17 = 223 from the middle, which just fits the 225 to the border at
  // any tilt. The marks lie between the ball and its shade, so they darken towards the rim with
  // it.
  return {
    size: [450, 450],
    art: `<svg xmlns="http://www.w3.org/2000/svg" width="450" height="450" viewBox="0 0 450 450"><defs>
<radialGradient id="ball" cx=".34" cy=".28" r=".85"><stop stop-color="${light}"/><stop offset=".42" stop-color="${body}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
<radialGradient id="shade" cx=".34" cy=".28" r=".85"><stop offset=".5" stop-color="${dark}" stop-opacity="0"/><stop offset="1" stop-color="${dark}" stop-opacity=".85"/></radialGradient>
<linearGradient id="ring" x2="0" y2="1"><stop stop-color="${ring[0]}"/><stop offset="1" stop-color="${ring[1]}"/></linearGradient>
<clipPath id="globe"><circle cx="225" cy="225" r="122"/></clipPath>
<clipPath id="back"><path d="M-60 0h570v226H-60z"/></clipPath><clipPath id="front"><path d="M-60 225h570v225H-60z"/></clipPath></defs>
${rim('back')}${half('back')}<circle cx="225" cy="225" r="128" fill="${INK}"/><circle cx="225" cy="225" r="122" fill="url(#ball)"/>
<g clip-path="url(#globe)">${marks}<circle cx="225" cy="225" r="122" fill="url(#shade)"/><path d="M128 190a100 100 0 0 1 70-72" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="10" stroke-linecap="round"/></g>
${rim('front')}${half('front')}</svg>`,
  };
}
export const planets = (): readonly Drawing[] => PLANETS.map(paintPlanet);

/**
 * Centre of the rift in its own units. The viewBox runs from -16 to 536, whose middle is 260, but
 * its numbers are written out and don't follow this one.
 */
const MIDDLE = 260;
/** A band that winds out from the middle. */
function arm(from: number, width: number, reach: number): string {
  // 41 points make 40 steps, so `way` runs from exactly 0 at the middle to exactly 1 at the tip.
  const edges = Array.from({ length: 41 }, (_, i) => {
    const way = i / 40;
    // Starts 8 from the middle and ends at `reach`. With a reach of 204, halfway gives 8 + 196 *
    // 0.536, about 113.
    const far = 8 + (reach - 8) * way ** 0.9;
    // The whole turn is 0.72 of a circle, about 259 degrees. Most of it happens near the middle:
    // halfway along, some 161 degrees are done, and towards the tip the band runs nearly straight
    // out.
    const angle = from + 0.72 * 2 * Math.PI * (1 - (1 - way) ** 1.4);
    // The sine is zero at both ends, so the band tapers to nothing there, while the last factor
    // moves its weight outwards. A width of 58 gives about 49 halfway.
    const thick = width * Math.sin(Math.PI * way ** 1.15) * (0.35 + way);
    const at = (distance: number, turn: number): string =>
      `${(MIDDLE + distance * Math.cos(turn)).toFixed(1)} ${(MIDDLE + distance * Math.sin(turn)).toFixed(1)}`;
    return [at(far, angle), at(far - thick, angle + 0.12 * (1 - way))] as const;
  });
  // Out along the outer edge and back along the inner one. Without `reverse()` the line would leap
  // from the tip to the middle and cross itself.
  return `M${[...edges.map(([outer]) => outer), ...edges.map(([, inner]) => inner).reverse()].join('L')}Z`;
}
const arms = (from: number, width: number, reach: number, fill: string, opacity: number): string =>
  Array.from(
    { length: 5 },
    (_, i) => `<path d="${arm(from + (i * 2 * Math.PI) / 5, width, reach)}" fill="${fill}" fill-opacity="${opacity}"/>`,
  ).join('');

/** Angle, distance, size and turn of the stones around the rift. */
const STONES = [
  [0.3, 232, 0.9, 10],
  [0.95, 236, 0.62, 50],
  [1.5, 230, 0.9, 100],
  [2.1, 236, 0.7, 20],
  [2.75, 232, 0.95, 70],
  [3.4, 236, 0.66, 10],
  [3.95, 232, 0.9, 130],
  [4.55, 236, 0.62, 40],
  [5.1, 231, 0.9, 80],
  [5.75, 236, 0.7, 30],
] as const;
/**
 * Drawn around 0 0, so each stone turns and shrinks about its own centre before it is moved into
 * place. The text is made once, while the module loads.
 */
const stones = STONES.map(
  ([angle, far, size, turn]) =>
    `<g transform="translate(${MIDDLE + far * Math.cos(angle)} ${MIDDLE + far * Math.sin(angle)}) rotate(${turn}) scale(${size})">
<path d="M-34-14L-12-32 22-28 36-4 24 24-10 30-36 12Z" fill="#8f86b8" stroke="${INK}" stroke-width="7" stroke-linejoin="round"/>
<path d="M-30-12L-12-28 20-24 6-6-16 2Z" fill="#c4bce4"/><path d="M34-2L24 22-8 27 6 4Z" fill="#635a90"/></g>`,
).join('');

/**
 * Three sets of arms lie on each other, from wide and dark to thin and nearly white, each starting
 * at a larger angle. The white disc covers their roots, and the stones come last to lie over the
 * rim. The lowest stones reach past 520, which the margin of 16 in the viewBox allows for.
 */
export const rift = (): Drawing => ({
  size: [440, 440],
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="440" height="440" viewBox="-16 -16 552 552"><defs>
<radialGradient id="deep"><stop stop-color="#f4fdff"/><stop offset=".16" stop-color="#9fe9ff"/><stop offset=".5" stop-color="#4a5fe0"/><stop offset="1" stop-color="#2b1466"/></radialGradient></defs>
<circle cx="${MIDDLE}" cy="${MIDDLE}" r="214" fill="${INK}"/><circle cx="${MIDDLE}" cy="${MIDDLE}" r="206" fill="url(#deep)"/>
${arms(0, 58, 204, '#2a1a78', 0.75)}${arms(0.5, 40, 204, '#7fd4ff', 0.85)}${arms(0.82, 18, 200, '#f0fbff', 0.95)}<circle cx="${MIDDLE}" cy="${MIDDLE}" r="34" fill="#fff"/>
<circle cx="${MIDDLE}" cy="${MIDDLE}" r="209" fill="none" stroke="#b7a4ff" stroke-opacity=".7" stroke-width="5"/>${stones}</svg>`,
});

/**
 * The faint orbits and the turning point of the clouds use 683 and 384, half of these, as plain
 * numbers. A new size has to change them too.
 */
const [WIDTH, HEIGHT] = [1366, 768];
/** Night from top to bottom, and the two colours of its clouds. */
export function starrySky(top: string, bottom: string, ...clouds: readonly [string, string]): Drawing {
  // Lives inside the call, so each sky starts from the same seed and two calls don't disturb each
  // other.
  let seed = 7;
  const random = (from: number, to: number): number => {
    // The well-known Park-Miller generator. The seed stays between 1 and 2147483646, and the
    // product stays far below 2 to the 53rd, so no digits are lost. The first step gives 7 * 16807
    // = 117649, which makes the first star's x 0.1 after rounding to tenths.
    seed = (seed * 16_807) % 2_147_483_647;
    return Math.round(10 * (from + (seed / 2_147_483_647) * (to - from))) / 10;
  };
  const stars = Array.from(
    { length: 150 },
    () =>
      `<circle cx="${random(0, WIDTH)}" cy="${random(0, HEIGHT)}" r="${random(0.7, 2.5)}" fill="#fff6d6" fill-opacity="${random(0.2, 0.9)}"/>`,
  );
  // Runs after the stars and goes on with the same seed, so another number of stars would move the
  // clouds as well. Even ones take the first cloud colour and odd ones the second, by the ids that
  // `glow` defines.
  const mist = Array.from(
    { length: 9 },
    (_, i) =>
      `<ellipse cx="${random(0, WIDTH)}" cy="${random(0, HEIGHT)}" rx="${random(180, 440)}" ry="${random(60, 180)}" fill="url(#cloud${i % 2})" transform="rotate(${random(-25, -5)} 683 384)"/>`,
  );
  const glow = clouds.map(
    (colour, i) =>
      `<radialGradient id="cloud${i}"><stop stop-color="${colour}" stop-opacity=".4"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`,
  );
  return {
    size: [WIDTH, HEIGHT],
    art: `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}"><defs>
<linearGradient id="night" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>${glow.join('')}
<radialGradient id="edge" r=".75"><stop offset=".5" stop-color="#06080e" stop-opacity="0"/><stop offset="1" stop-color="#06080e" stop-opacity=".8"/></radialGradient></defs>
<path d="M0 0h${WIDTH}v${HEIGHT}H0z" fill="url(#night)"/>${mist.join('')}${stars.join('')}
<g fill="none" stroke="#ffe9b5" stroke-opacity=".08" stroke-width="2"><ellipse cx="683" cy="384" rx="560" ry="250"/><ellipse cx="683" cy="384" rx="380" ry="165"/></g>
<path d="M0 0h${WIDTH}v${HEIGHT}H0z" fill="url(#edge)"/></svg>`,
  };
}
