import type { Drawing } from './drawing';
import { art, cut, evenly, gem, HIGHEST, INK, paints, RAINBOW, type Stop, stops } from './grades';
import { mix } from './paintIcon';

/** A square of a thing, whose neighbours go on from it without a seam. */
const SIDE = 64;
const WHOLE = `M0 0H${SIDE}V${SIDE}H0z`;

/** What is left of a square of whose corners so much is missing. */
const notched = (out: number): string => {
  const end = SIDE - out;
  return `M${out} 0H${end}V${out}H${SIDE}V${end}H${end}V${SIDE}H${out}V${end}H0V${out}H${out}z`;
};

/** A square for each way in which a corner can go on: not at all, up and down, sideways, around an inner corner, everywhere. */
const SHAPES: readonly ((inset: number) => string)[] = [
  (inset) => cut([SIDE, SIDE], inset, 9 - inset / 4),
  (inset) => `M${inset} 0H${SIDE - inset}V${SIDE}H${inset}z`,
  (inset) => `M0 ${inset}H${SIDE}V${SIDE - inset}H0z`,
  notched,
  () => WHOLE,
];

/** In the colour of a quality, all shapes beside each other. The game puts each square together from their quarters. */
export function joints(quality: number): Drawing {
  const { color, light, rank, defs } = paints(quality);
  const isBest = quality === HIGHEST;
  const down = (id: string, list: readonly Stop[]): string =>
    `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${SIDE}">${stops(list)}</linearGradient>`;
  const side = mix(color, INK, 0.16);
  const edge = isBest ? RAINBOW : [mix(color, '#ffffff', 0.45), side, mix(color, INK, 0.45)];
  const face = isBest
    ? RAINBOW.map((tone) => mix(tone, INK, 0.62))
    : Array.from({ length: 2 }, () => mix(color, INK, 0.62));
  /** Light falls on what lies across. */
  const layers = (isUpright: boolean) =>
    [
      [0.8, INK],
      [2.2, isUpright && !isBest ? side : 'url(#edge)'],
      [4.8, mix(isBest ? '#4cf4ff' : color, INK, 0.85)],
      [6.4, 'url(#ground)'],
    ] as const;
  const studs = [10, SIDE - 10].flatMap((x) => [10, SIDE - 10].map((y) => gem(x, y, 2 + rank, light)));
  const squares = SHAPES.map((shape, i) => {
    const paths = layers(i % 2 === 1).map(([inset, paint]) => `<path d="${shape(inset)}" fill="${paint}"/>`);
    return `<g transform="translate(${i * SIDE})">${paths.join('')}${i || !rank ? '' : studs.join('')}</g>`;
  });
  const drawing = `<defs>${defs}${down('edge', evenly(edge))}${down('ground', evenly(face))}</defs>${squares.join('')}`;
  return art([SHAPES.length * SIDE, SIDE], drawing, [0, 0, 0, 0]);
}
