import type { Drawing, Insets, Size } from './drawing';
import { mix } from './paintIcon';
import { QUALITIES } from './pieces';

/**
 * What tells a quality, from 0 for none to 10. It says so twice, for players who don't tell colours apart: from 4 on
 * with pieces in the corners, from 7 on with more of them. The highest one runs through the rainbow.
 */

export type Stop = readonly [at: number, color: string, opacity?: number];

export const INK = '#0a0d15';
const NIGHT = '#141a28';
/** Yellow on blue would turn olive. */
const EMBERS: Readonly<Record<number | string, string>> = { 4: '#20160f', 5: '#20120f', 6: '#1f1018', 8: '#2a1a08' };
const HIGHEST = 10;
export const BRASS: readonly Stop[] = [
  [0, '#ffe9b5'],
  [0.4, '#cf9f5c'],
  [1, '#6d4628'],
];
export const RAINBOW = ['#27ff1c', '#ecff4c', '#4cf4ff', '#d2a3f9'];

const stops = (list: readonly Stop[]): string =>
  list
    .map(([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('');
export const down = (id: string, list: readonly Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;
const across = (id: string, list: readonly Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0">${stops(list)}</linearGradient>`;
const round = (id: string, radius: number, list: readonly Stop[], place = 'cx="0" cy="0"'): string =>
  `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" ${place} r="${radius}">${stops(list)}</radialGradient>`;
export const evenly = (colors: readonly string[], opacity = 1): readonly Stop[] =>
  colors.map((color, i) => [i / (colors.length - 1), color, opacity]);

interface Paints {
  readonly color: string;
  readonly light: string;
  readonly dark: string;
  /** How much ornament: 0 to 2. */
  readonly rank: number;
  /** "rim" is lit metal, "face" a dark ground for things and letters, "plate" a brighter one. */
  readonly defs: string;
}
/** Of a quality, or of something else that has a colour of its own. */
export function paints(quality: number | string): Paints {
  const color = quality === HIGHEST ? '#f4fff0' : typeof quality === 'string' ? quality : QUALITIES[quality]!;
  const rank = typeof quality === 'string' || quality < 4 ? 0 : quality < 7 ? 1 : 2;
  const shades = { color, light: mix(color, '#ffffff', 0.6), dark: mix(color, EMBERS[quality] ?? INK, 0.72), rank };
  if (quality === HIGHEST) {
    const toned = (share: number) => evenly(RAINBOW.map((tone) => mix(tone, NIGHT, share)));
    return {
      ...shades,
      dark: '#2a3350',
      defs: across('rim', evenly(RAINBOW)) + across('face', toned(0.66)) + across('plate', toned(0.5)),
    };
  }
  const ground = EMBERS[quality] ?? NIGHT;
  const ramp = (...shares: readonly number[]) => evenly(shares.map((share) => mix(color, ground, share)));
  return {
    ...shades,
    defs:
      down('rim', [
        [0, shades.light],
        [0.4, color],
        [1, mix(color, INK, 0.42)],
      ]) +
      down('face', ramp(0.84, 0.66, 0.44)) +
      down('plate', ramp(0.46, 0.6, 0.7)),
  };
}

export const art = (size: Size, content: string, insets?: Insets): Drawing => ({
  size,
  art: `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" viewBox="0 0 ${size[0]} ${size[1]}">${content}</svg>`,
  ...(insets ? { insets } : {}),
});

const diamond = (x: number, y: number, radius: number): string =>
  `M${x} ${y - radius}L${x + radius} ${y}L${x} ${y + radius}L${x - radius} ${y}z`;
/** A gem in its setting. */
export const gem = (x: number, y: number, radius: number, light: string): string =>
  `<path d="${diamond(x, y, radius + 1.6)}" fill="${INK}"/><path d="${diamond(x, y, radius)}" fill="url(#rim)"/><path d="${diamond(x, y, radius * 0.42)}" fill="${light}"/>`;

const corners = ([width, height]: Size, inset: number): readonly (readonly [x: number, y: number])[] => [
  [inset, inset],
  [width - inset, inset],
  [width - inset, height - inset],
  [inset, height - inset],
];

/** A rectangle from whose corners a quarter of a circle is cut. */
const scooped = ([width, height]: Size, inset: number, radius: number): string => {
  const [right, bottom, r] = [width - inset, height - inset, radius];
  return `M${inset + r} ${inset}H${right - r}A${r} ${r} 0 0 0 ${right} ${inset + r}V${bottom - r}A${r} ${r} 0 0 0 ${right - r} ${bottom}H${inset + r}A${r} ${r} 0 0 0 ${inset} ${bottom - r}V${inset + r}A${r} ${r} 0 0 0 ${inset + r} ${inset}z`;
};
/** A rectangle with cut corners. */
export const cut = ([width, height]: Size, inset: number, corner: number): string => {
  const [right, bottom] = [width - inset, height - inset];
  return `M${inset + corner} ${inset}H${right - corner}L${right} ${inset + corner}V${bottom - corner}L${right - corner} ${bottom}H${inset + corner}L${inset} ${bottom - corner}V${inset + corner}z`;
};

/** Under a skill: its corners are those of a page of a spell book. */
export function skillFrame(quality: number): Drawing {
  const size: Size = [72, 72];
  const { defs, light, rank } = paints(quality);
  const studs = rank ? corners(size, 7.5).map(([x, y]) => gem(x, y, rank === 2 ? 4.6 : 3.6, light)) : [];
  return art(
    size,
    `<defs>${defs}</defs>
<path d="${scooped(size, 0, 9)}" fill="${INK}" fill-opacity=".9"/>
<path d="${scooped(size, 1.5, 9)}" fill="url(#rim)"/>
<path d="${scooped(size, 4.5, 9.5)}" fill="${INK}"/>
<path d="${scooped(size, 5.5, 9.8)}" fill="url(#face)"/>
${rank === 2 ? `<path d="${scooped(size, 8.5, 11)}" fill="none" stroke="url(#rim)" stroke-opacity=".7"/>` : ''}
${studs.join('')}`,
    [22, 22, 22, 22],
  );
}

/** Around a weapon: a case of glass with mounts at its corners. Without a quality it is the one of the grand prize. */
export function weaponFrame(quality: number): Drawing {
  const size: Size = [96, 96];
  const isGrand = quality === 0;
  const { defs, light, rank } = paints(isGrand ? 4 : quality);
  const mounts = corners(size, 0).map(([x, y]) => {
    const place = `translate(${x} ${y}) scale(${x ? -1 : 1} ${y ? -1 : 1})`;
    const length = rank === 2 || isGrand ? 34 : 26;
    return `<g transform="${place}"><path d="M1 17L17 1H${length}L${length - 6} 8H20L8 20V${length - 6}L1 ${length}z" fill="url(#rim)" stroke="${INK}" stroke-width="1.6" stroke-linejoin="round"/>
${rank === 2 || isGrand ? `<path d="${diamond(16, 16, 5.4)}" fill="${INK}"/><path d="${diamond(16, 16, 4)}" fill="${light}"/>` : ''}</g>`;
  });
  return art(
    size,
    `<defs>${defs}</defs>
<path d="${cut(size, 2, 15)}" fill="${INK}" fill-opacity=".85"/>
<path d="${cut(size, 3.5, 14.6)}" fill="url(#rim)"/>
<path d="${cut(size, 6.5, 13.6)}" fill="${INK}"/>
<path d="${cut(size, 7.5, 13.2)}" fill="url(#face)"/>
<path d="M21 8H75L88 21V24H8V21z" fill="#fff" fill-opacity=".08"/>
${rank || isGrand ? mounts.join('') : ''}`,
    [36, 36, 36, 36],
  );
}

/** Under a name. */
export function namePlate(quality: number): Drawing {
  const size: Size = [72, 32];
  const { defs, color, rank } = paints(quality);
  const bars = [5, 9, 13].slice(0, rank + 1).flatMap((x) => [x, size[0] - x - 2]);
  return art(
    size,
    `<defs>${defs}</defs>
<path d="${cut(size, 0, 8)}" fill="${INK}" fill-opacity=".9"/>
<path d="${cut(size, 1.4, 7.6)}" fill="url(#rim)"/>
<path d="${cut(size, 2.8, 7.2)}" fill="url(#plate)"/>
${bars.map((x) => `<path d="M${x} 10V22h2V10z" fill="${color}" fill-opacity=".9"/>`).join('')}`,
    [11, 20, 11, 20],
  );
}

/** Under the name of somebody who arrives: a ribbon. */
export function titleRibbon(quality: number): Drawing {
  const { defs, light, rank } = paints(quality);
  const tail = (x: number, turn: number) =>
    `<g transform="translate(${x} 0) scale(${turn} 1)"><path d="M0 12H30V42H0L9 27z" fill="url(#rim)" stroke="${INK}" stroke-width="2" stroke-linejoin="round"/><path d="M0 12H30V42H0L9 27z" fill="${INK}" fill-opacity=".45"/></g>`;
  return art(
    [160, 48],
    `<defs>${defs}</defs>${tail(2, 1)}${tail(158, -1)}
<path d="M18 4H142L148 20L142 36H18L12 20z" fill="url(#rim)" stroke="${INK}" stroke-width="2.4" stroke-linejoin="round"/>
<path d="M20 7H140L144.600 20L140 33H20L15.400 20z" fill="url(#plate)"/>
${rank ? gem(13, 20, 6, light) + gem(147, 20, 6, light) : ''}
${rank === 2 ? gem(30, 20, 3, light) + gem(130, 20, 3, light) : ''}`,
    [0, 40, 0, 40],
  );
}

/** A row of a list: its colour fades to the right, where numbers stand. */
export function oddsRow(quality: number | string): Drawing {
  const { defs, color } = paints(quality);
  const size: Size = [96, 44];
  const glow = quality === HIGHEST ? RAINBOW : [color, color];
  return art(
    size,
    `<defs>${defs}${across('fade', [
      [0, glow[0]!, 0.62],
      [0.35, glow[1]!, 0.26],
      [1, glow.at(-1)!, 0.06],
    ])}</defs>
<path d="M7 0H96V37L89 44H0V7z" fill="#1f283a"/>
<path d="M7 0H96V37L89 44H0V7z" fill="url(#fade)"/>
<path d="M7 0H96V1H6z" fill="#fff" fill-opacity=".28"/>
<path d="M7 0H11V44H0V7z" fill="url(#rim)"/>`,
    [12, 14, 12, 18],
  );
}

/** The quality of a row stands on it. After a rise it is lit. */
export function oddsBadge(quality: number | string, isLit: boolean): Drawing {
  const { defs, light } = paints(quality);
  const size: Size = [64, 30];
  const shape = (inset: number) =>
    `M${10 + inset * 0.5} ${inset}H${54 - inset * 0.5}L${64 - inset * 1.2} 15L${54 - inset * 0.5} ${30 - inset}H${10 + inset * 0.5}L${inset * 1.2} 15z`;
  return art(
    size,
    `<defs>${defs}</defs>
<path d="${shape(0)}" fill="${INK}"/>
<path d="${shape(1.4)}" fill="${isLit ? light : 'url(#rim)'}"/>
<path d="${shape(isLit ? 3.4 : 2.8)}" fill="url(#${isLit ? 'plate' : 'face'})"/>
${isLit ? `<path d="${shape(3.4)}" fill="url(#rim)" fill-opacity=".45"/>` : ''}`,
    [0, 16, 0, 16],
  );
}

// The star of the draws. Its four layers lie over each other, each round the same middle.

const at = (angle: number, radius: number): string =>
  `${(Math.sin(angle) * radius).toFixed(2)} ${(-Math.cos(angle) * radius).toFixed(2)}`;
const circle = (radius: number, look: string): string => `<circle r="${radius}" ${look}/>`;

const pointsOf = (quality: number): number => (quality < 4 ? 6 : quality < 7 ? 8 : quality < HIGHEST ? 10 : 12);
const toneAt = (quality: number, share: number): string => {
  if (quality < HIGHEST) return QUALITIES[quality]!;
  const place = share * RAINBOW.length;
  const from = Math.floor(place);
  return mix(RAINBOW[from % 4]!, RAINBOW[(from + 1) % 4]!, place - from);
};

/** A cut star: of each point one half lies in the light. */
function facets(quality: number, outer: number, inner: number, turn = 0): string {
  const count = pointsOf(quality);
  const step = Math.PI / count;
  const halves = Array.from({ length: 2 * count }, (_, i) => {
    const [tip, valley] = [turn + (i + (i % 2)) * step, turn + (i + 1 - (i % 2)) * step];
    const middle = turn + (i + 0.5) * step;
    // The light comes from the upper left. What faces it is the half whose edge looks there.
    const edge = middle + (i % 2 ? -1 : 1) * 1.1;
    const light = Math.cos(edge + Math.PI / 4);
    const tone = toneAt(quality, (((middle / 2 / Math.PI) % 1) + 1) % 1);
    const color = light > 0 ? mix(tone, '#ffffff', light * 0.62) : mix(tone, INK, -light * 0.6);
    return `<path d="M0 0L${at(tip, outer)}L${at(valley, inner)}z" fill="${color}" stroke="${color}" stroke-width=".6"/>`;
  });
  const rim = Array.from({ length: 2 * count }, (_, i) => at(turn + i * step, i % 2 ? inner : outer)).join('L');
  return `<path d="M${rim}z" fill="${INK}" stroke="${INK}" stroke-width="5" stroke-linejoin="round"/>${halves.join('')}`;
}

const centred = (side: number, content: string): Drawing =>
  art([side, side], `<g transform="translate(${side / 2} ${side / 2})">${content}</g>`);

/** Outermost: rays and a ring of marks, all light. */
export function starHalo(quality: number): Drawing {
  const count = 2 * pointsOf(quality);
  const rays = Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    const [length, width] = i % 2 ? [208, 0.035] : [256, 0.06];
    return `<path d="M${at(angle - width, 90)}L${at(angle, length)}L${at(angle + width, 90)}z" fill="${toneAt(quality, i / count)}"/>`;
  });
  const color = toneAt(quality, 0.6);
  const light = mix(color, '#ffffff', 0.5);
  return centred(
    520,
    `<defs>${round('glow', 256, [
      [0, color, 0.5],
      [0.45, color, 0.26],
      [1, color, 0],
    ])}${round('out', 256, [
      [0.3, '#fff', 0.85],
      [0.95, '#fff', 0],
    ])}<mask id="fade"><circle r="256" fill="url(#out)"/></mask></defs>
${circle(256, 'fill="url(#glow)"')}<g mask="url(#fade)">${rays.join('')}</g>
<g fill="none" stroke="${light}">${circle(186, 'stroke-opacity=".8" stroke-width="2"')}${circle(196, 'stroke-opacity=".5" stroke-width="9" stroke-dasharray="2 10.320"')}${circle(206, 'stroke-opacity=".6"')}</g>`,
  );
}

/** A large star, seen through. */
export const starPoints = (quality: number): Drawing =>
  centred(380, `<g opacity=".82">${facets(quality, 184, 92, Math.PI / pointsOf(quality))}</g>`);

/** The disc on which the inner star lies. */
export function starDisc(quality: number): Drawing {
  const { defs, light, dark } = paints(quality);
  const count = pointsOf(quality);
  const gems = Array.from({ length: 2 * count }, (_, i) => {
    const [x, y] = at((i * Math.PI) / count, 110)
      .split(' ')
      .map(Number) as [number, number];
    return gem(x, y, i % 2 ? 3 : 7, light);
  });
  return centred(
    250,
    `<defs>${defs}${down('brass', BRASS)}${round(
      'well',
      130,
      [
        [0, mix(dark, '#ffffff', 0.14)],
        [1, mix(dark, INK, 0.6)],
      ],
      'cx="-30" cy="-40"',
    )}</defs>
${circle(122, `fill="${INK}"`)}${circle(119.5, 'fill="url(#brass)"')}${circle(102, `fill="${INK}"`)}${circle(100, 'fill="url(#rim)"')}${circle(97, 'fill="url(#well)"')}${gems.join('')}`,
  );
}

/** The inner star. Skills lie on it, too. */
export const star = (quality: number): Drawing => centred(200, facets(quality, 95, 58));

/** A ball of glass in its ring, in which a skill lies. */
export function ball(quality: number): Drawing {
  const { defs, light, dark, rank } = paints(quality);
  const gems = Array.from({ length: rank * 4 }, (_, i) => {
    const [x, y] = at((i * Math.PI) / (rank * 2), 58)
      .split(' ')
      .map(Number) as [number, number];
    return gem(x, y, i % rank ? 3.6 : 5.6, light);
  });
  return centred(
    132,
    `<defs>${defs}${round(
      'well',
      84,
      [
        [0, mix(dark, '#ffffff', 0.2)],
        [0.55, dark],
        [1, mix(dark, INK, 0.65)],
      ],
      'cx="-18" cy="-24"',
    )}${down('gloss', [
      [0, '#fff', 0.3],
      [1, '#fff', 0],
    ])}</defs>
${circle(64, `fill="${INK}" fill-opacity=".85"`)}${circle(62, 'fill="url(#rim)"')}${circle(54.5, `fill="${INK}"`)}${circle(53, 'fill="url(#well)"')}
<path d="M-44 -14A46 46 0 0 1 44 -14A60 40 0 0 0 -44 -14z" fill="url(#gloss)"/>${gems.join('')}`,
  );
}

/** Behind the whole star: the sky that it lights. */
export function starSky(quality: number): Drawing {
  const [near, far] = [toneAt(quality, 0.55), toneAt(quality, 0.85)];
  let seed = 7;
  const chance = (): number => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  const dust = Array.from({ length: 130 }, () => {
    const radius = 0.3 + 0.7 * chance() ** 0.7;
    const [x, y] = at(chance() * 2 * Math.PI, radius)
      .split(' ')
      .map(Number) as [number, number];
    const spark = diamond(Math.round(x * 640), Math.round(y * 330), +(1 + 2.6 * chance() ** 3).toFixed(1));
    const color = mix(near, '#ffffff', chance());
    return `<path d="${spark}" fill="${color}" fill-opacity="${((1.1 - radius) * (0.4 + 0.6 * chance())).toFixed(2)}"/>`;
  });
  const cloud = (id: string, color: string, opacity: number, [width, height]: Size) =>
    `<radialGradient id="${id}">${stops([
      [0, color, opacity],
      [0.4, color, opacity * 0.5],
      [1, color, 0],
    ])}</radialGradient><g transform="scale(${width} ${height})"><circle r="1" fill="url(#${id})"/></g>`;
  return art(
    [1366, 768],
    `<g transform="translate(683 384)">${cloud('far', mix(far, '#3040c0', 0.45), 0.42, [683, 384])}${cloud('near', near, 0.46, [460, 300])}${dust.join('')}</g>`,
  );
}

// What happens before the cards of a draw lie there.

/** Irregular, so that it looks like a blow and not like a wheel. */
const BURST = [1, 0.62, 0.86, 0.55, 0.95, 0.7, 0.8, 0.58, 1, 0.66, 0.9, 0.52, 0.84, 0.74, 0.96, 0.6];
export const burst = (): Drawing => {
  const star = (scale: number, valley: number, turn: number) =>
    BURST.flatMap((length, i) => {
      const angle = turn + (i * 2 * Math.PI) / BURST.length;
      return [at(angle, 250 * scale * length), at(angle + Math.PI / BURST.length, 250 * scale * valley)];
    }).join('L');
  return centred(
    512,
    `<defs>${round('hot', 250, [
      [0, '#ffffff'],
      [0.3, '#fff6d2'],
      [0.6, '#ffc75a', 0.9],
      [1, '#f0742a', 0],
    ])}${round('core', 190, [
      [0, '#ffffff'],
      [0.5, '#fffbe8', 0.95],
      [1, '#ffe08a', 0],
    ])}${round('heart', 170, [
      [0, '#ffffff'],
      [0.35, '#fffbe8', 0.9],
      [1, '#ffe9b0', 0],
    ])}</defs><path d="M${star(1, 0.3, 0)}z" fill="url(#hot)"/><path d="M${star(0.74, 0.34, 0.2)}z" fill="url(#core)"/>${circle(170, 'fill="url(#heart)"')}`,
  );
};

/** A blade of light, for weapons. */
export const blade = (): Drawing =>
  art(
    [300, 600],
    `<defs>${across('wide', [
      [0, '#8fdcff', 0],
      [0.5, '#e8fbff', 0.85],
      [1, '#8fdcff', 0],
    ])}<radialGradient id="glow">${stops([
      [0, '#d8f6ff', 0.9],
      [0.4, '#7cc8ff', 0.4],
      [1, '#4a8cff', 0],
    ])}</radialGradient></defs>
<g transform="translate(150 300)"><g transform="scale(150 300)"><circle r="1" fill="url(#glow)"/></g>
<path d="M0 -296L34 -190L20 190L0 296L-20 190L-34 -190z" fill="url(#wide)"/>
<path d="M0 -290L9 -180L6 180L0 290L-6 180L-9 -180z" fill="#fff"/>
<path d="M-146 -120L0 -131L146 -120L0 -109z" fill="#fff" fill-opacity=".9"/></g>`,
  );

/** Nobody knows yet what it is. */
export const question = (): Drawing => ({
  size: [250, 250],
  layers: [starDisc(4), { words: '?', height: 190, colors: ['#fff8dc', '#f09a3a'] }],
});

const NAMES = ['普通', '普通', '精良', '稀有', '史诗', '传奇', '神话', '无暇', '暗金', '本源', '幻彩'];
/** The name of a quality as a title. */
export const gradeTitle = (quality: number, height: number): Drawing => {
  const color = QUALITIES[quality]!;
  return {
    words: NAMES[quality]!,
    height,
    colors: quality === HIGHEST ? RAINBOW : [mix(color, '#ffffff', 0.75), color],
    edge: quality === HIGHEST ? INK : mix(color, INK, 0.8),
  };
};
