import { CFG_OpenCircle, CFG_OpenGridLib } from '../../../../config/autoCFG/ConfigInterface';

interface Square {
  readonly x: number;
  readonly y: number;
  /** How whoever stands here looks: 1 as he is drawn, −1 mirrored. */
  readonly dir: 1 | -1;
}
const square = (x: number, y: number, dir: 1 | -1): Square => ({ x, y, dir });

/** In walking order, from the lower corner on; after the last one comes the first. */
export const SQUARES: readonly Square[] = [
  square(5.454, -263.277, -1),
  square(-58.86, -226.356, -1),
  square(-121.983, -189.244, -1),
  square(-186.488, -151.727, -1),
  square(-253.707, -117.156, -1),
  square(-315.707, -82.156, -1),
  square(-384.086, -44.836, -1),
  square(-320.296, -5.854, 1),
  square(-254.407, 28.607, 1),
  square(-190.188, 63.771, 1),
  square(-125.645, 100.581, 1),
  square(-60.691, 136.957, 1),
  square(5.15, 170.634, 1),
  square(71.094, 138, 1),
  square(135.723, 101, 1),
  square(199.722, 66, 1),
  square(265.128, 29, 1),
  square(329.442, -6, 1),
  square(395.723, -44, 1),
  square(331.459, -80, -1),
  square(265.936, -116.76, -1),
  square(201.892, -155, -1),
  square(135.783, -191, -1),
  square(72.487, -227.629, -1),
];
const SIDE = 6;
export const isCorner = (place: number): boolean => place % SIDE === 0;

/** What stands nearer is drawn over what stands farther away. */
export const depthOf = (place: number): number => 1000 - SQUARES[place]!.y;

/** Forwards from one square to another, both included. */
export function pathBetween(from: number, to: number): number[] {
  const path = [from];
  while (path.at(-1) !== to) path.push((path.at(-1)! + 1) % SQUARES.length);
  return path;
}

/** Which rewards lie on the squares after so many laps. Those of the last row stay. */
export function libraryAfter(laps: number): number {
  const rows = CFG_OpenCircle.getList();
  return (rows.find(({ id }) => id === laps + 1) ?? rows.at(-1))?.lib_id ?? 0;
}
export const rewardsOf = (library: number): CFG_OpenGridLib[] =>
  CFG_OpenGridLib.getList()
    .filter(({ id }) => id === library)
    .sort((a, b) => a.idx - b.idx);

/** With its number up. */
export const diePicture = (number: number): string => `image/feast/die_${number}`;
