import { measure } from '../world/brush/atlas';
import { DEFS } from '../world/brush/paint';
import { isSeen } from '../world/brush/rig';
import { WEAPONS } from '../world/cast/numbers';
import { weapon as looks } from '../world/cast/people';
import { weapon } from '../world/weapons/weapons';
import type { Drawing } from './drawing';

/** Share of its field that the longer side of a weapon fills. */
const FILLED = 0.92;
/** Long ones lie across their field. */
const LONG = 1.25;

/** Art of the world in the middle of a square field. */
export function framed(art: string, size: number): Drawing {
  const { x, y, w, h } = measure(art);
  const side = Math.max(w, h) / FILLED;
  const box = [x + (w - side) / 2, y + (h - side) / 2, side, side].join(' ');
  // Within another picture the rasteriser fails at what is cut out of a part that is cut off.
  return {
    art: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${box}" overflow="visible">${DEFS}${art}</svg>`,
    size: [size, size],
  };
}

/** A weapon as the hero holds it. */
export function lying(name: string, size: number): Drawing {
  const seen = weapon(looks[name]!).flatMap(({ parts }) => parts.filter(isSeen));
  const held = seen.map(({ pictures, picture }) => pictures[picture]).join('');
  const { w: length, h: height } = measure(held);
  return framed(length > LONG * height ? `<g transform="rotate(-45)">${held}</g>` : held, size);
}

/** By the numbers of the figures in the hero's hand, so that a weapon looks the same in the bag. */
export const weapons = (size: number): Readonly<Record<string, Drawing>> =>
  Object.fromEntries(Object.entries(WEAPONS).map(([name, number]) => [`weapon_${number}`, lying(name, size)]));
