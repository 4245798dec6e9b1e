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
export const HIGHEST = 10;
export const BRASS: readonly Stop[] = [
  [0, '#ffe9b5'],
  [0.4, '#cf9f5c'],
  [1, '#6d4628'],
];
export const RAINBOW = ['#27ff1c', '#ecff4c', '#4cf4ff', '#d2a3f9'];

export const stops = (list: readonly Stop[]): string =>
  list
    .map(([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('');
export const down = (id: string, list: readonly Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;
export const across = (id: string, list: readonly Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0">${stops(list)}</linearGradient>`;
export const round = (id: string, radius: number, list: readonly Stop[], place = 'cx="0" cy="0"'): string =>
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

export const diamond = (x: number, y: number, radius: number): string =>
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

/** Under something that is sold. Letters stand on it, so it is dark, most of all at its upper edge. */
export function wareGround(quality: number): Drawing {
  const size: Size = [64, 64];
  const { defs, color, light, rank } = paints(quality);
  const tones =
    quality === HIGHEST ? ['#232b44', '#2c4150', '#3d3f68'] : [0.9, 0.8, 0.62].map((share) => mix(color, NIGHT, share));
  const studs = rank ? corners(size, 6.4).map(([x, y]) => gem(x, y, rank === 2 ? 3.8 : 2.8, light)) : [];
  return art(
    size,
    `<defs>${defs}${down('ground', evenly(tones))}</defs>
<path d="${cut(size, 0, 9)}" fill="${INK}" fill-opacity=".7"/><path d="${cut(size, 1.2, 8.6)}" fill="url(#rim)"/><path d="${cut(size, 3, 8)}" fill="${INK}"/><path d="${cut(size, 3.8, 7.7)}" fill="url(#ground)"/>
${rank === 2 ? `<path d="${cut(size, 6.4, 9)}" fill="none" stroke="url(#rim)" stroke-opacity=".5"/>` : ''}${studs.join('')}`,
    [20, 20, 20, 20],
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
