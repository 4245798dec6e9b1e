// Pictures that bend: limbs, tails, capes.
import type { Area } from './rig';

/** Into so many pieces a picture is cut where it bends, … */
const BARS = 4;
/** … but into none so short, in pixels. */
const CLOSE = 1;
/** Pixels. A wider picture has corners inside as well. */
const WIDEST = 28;

/** A bone of the chain along which the picture bends, and its number in the skeleton. */
export interface Link {
  readonly x: number;
  readonly y: number;
  readonly up: number;
  readonly index: number;
}
type Spot = readonly [x: number, y: number];

const round = (n: number, digits: number): number => Number(n.toFixed(digits));
const within = (value: number, low: number, high: number): number => Math.min(Math.max(value, low), high);

/**
 * Bars across the picture, close together where it bends: in between, two corners carry it as well as many. Each corner
 * follows the two bones that are nearest along the chain.
 */
export function bend(chain: readonly Link[], [tipX, tipY]: readonly number[], { x, y, w, h }: Area): object {
  const [first] = chain;
  const length = Math.hypot(tipX - first.x, tipY - first.y);
  const [stepX, stepY] = [(tipX - first.x) / length, (tipY - first.y) / length];
  const along = ([px, py]: Spot): number => (px - first.x) * stepX + (py - first.y) * stepY;
  const joints = chain.map((bone) => along([bone.x, bone.y]));
  /** From half a bone before a joint to half a bone behind it, a picture passes from one bone to the next. */
  const passed = (s: number, joint: number): number =>
    within((s - joints[joint]) / (joints[joint] - joints[joint - 1]) + 0.5, 0, 1);

  const ends = [x, x + w].flatMap((px) => [along([px, y]), along([px, y + h])]);
  const [start, end] = [Math.min(...ends), Math.max(...ends)];
  const bends = joints.slice(1).flatMap((joint, i) => {
    const reach = (joint - joints[i]) / 2;
    return Array.from({ length: BARS + 1 }, (_, bar) => joint + reach * ((2 * bar) / BARS - 1));
  });
  const inside = bends.filter((s) => s > start + CLOSE && s < end - CLOSE).sort((a, b) => a - b);
  const bars = [start, ...inside.filter((s, i) => !i || s - inside[i - 1] > CLOSE), end];

  const lying = Math.abs(stepX) > Math.abs(stepY);
  const wide = Math.max(1, Math.round((lying ? h : w) / WIDEST));
  /** Where a bar crosses the picture at this share of its width. */
  const cross = (s: number, share: number): Spot => {
    const [px, py] = [x + w * share, y + h * share];
    if (lying) return [within(first.x + (s - (py - first.y) * stepY) / stepX, x, x + w), py];
    return [px, within(first.y + (s - (px - first.x) * stepX) / stepY, y, y + h)];
  };
  const corners = bars.flatMap((s) => Array.from({ length: wide + 1 }, (_, i) => cross(s, i / wide)));

  const hang = (corner: Spot): number[] => {
    const s = along(corner);
    const shares = chain.map((_, i) => (i ? passed(s, i) : 1) * (i < chain.length - 1 ? 1 - passed(s, i + 1) : 1));
    const total = shares.reduce((a, b) => a + b, 0);
    const used = chain.map((bone, i) => ({ bone, weight: shares[i] / total })).filter(({ weight }) => weight > 0.001);
    const [px, py] = corner;
    const weights = used.flatMap(({ bone, weight }) => [
      bone.index,
      round(px - bone.x, 2),
      round((bone.y - py) * bone.up, 2),
      round(weight, 3),
    ]);
    return [used.length, ...weights];
  };
  const triangles = corners.slice(0, -wide - 1).flatMap((_, a) => {
    const b = a + wide + 1;
    return a % (wide + 1) === wide ? [] : [a, a + 1, b, a + 1, b + 1, b];
  });
  return {
    type: 'mesh',
    uvs: corners.flatMap(([px, py]) => [round((px - x) / w, 4), round((py - y) / h, 4)]),
    triangles,
    vertices: corners.flatMap(hang),
    hull: 0,
    width: w,
    height: h,
  };
}
