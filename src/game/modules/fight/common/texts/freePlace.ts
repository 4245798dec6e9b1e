import type { Box, Point } from '../../../../../engine/node/space';

/** How far a text leaves the place where it starts, and how much room it takes there. */
export interface TextRoom {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Where else a text may start. The nearest come first. */
const STEPS: readonly Point[] = [
  { x: 0, y: 0 },
  { x: 0, y: -40 },
  { x: 0, y: 40 },
  { x: 35, y: 0 },
  { x: 35, y: 40 },
  { x: 0, y: 80 },
];
/** What a step away costs, in covered pixels: a text that has gone far belongs to nobody. */
const COST_OF_PIXEL = 12;

const overlap = (a: Box, b: Box): number =>
  Math.max(0, Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)) *
  Math.max(0, Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y));

interface FreePlace extends Point {
  /** What the text will cover. */
  readonly box: Box;
  /** Which of the rooms it takes. */
  readonly room: number;
}

/** Lets a text start where it covers least, as near to its place as it can. `rooms` are where its clips carry it, the wanted one first. */
export function freePlace(at: Point, rooms: readonly TextRoom[], covered: readonly Box[]): FreePlace {
  let best: FreePlace | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const step of STEPS)
    for (const [room, { x, y, width, height }] of rooms.entries()) {
      const place = { x: at.x + Math.sign(x) * step.x, y: at.y + step.y };
      const box = { x: place.x + x - width / 2, y: place.y + y - height / 2, width, height };
      let cost = (step.x + Math.abs(step.y)) * COST_OF_PIXEL;
      for (const other of covered) if (cost < least) cost += overlap(box, other);
      if (cost >= least) continue;
      best = { ...place, box, room };
      least = cost;
      if (!cost) return best;
    }
  return best!;
}
