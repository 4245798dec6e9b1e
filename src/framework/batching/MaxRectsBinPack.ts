/** Pixels from the lower left corner of the bin. */
export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Which free place is the best. */
export const BestShortSideFit = 0;
export const BestLongSideFit = 1;
export const BestAreaFit = 2;
export const BottomLeftRule = 3;
export const ContactPointRule = 4;
export type Heuristic = 0 | 1 | 2 | 3 | 4;

type Score = readonly [first: number, second: number];
interface Candidate {
  readonly place: Rect;
  readonly score: Score;
}

const isBelow = ([a, b]: Score, [c, d]: Score): boolean => a < c || (a === c && b < d);
const fits = (free: Rect, width: number, height: number): boolean => free.width >= width && free.height >= height;
const contains = (outer: Rect, { x, y, width, height }: Rect): boolean =>
  x >= outer.x && y >= outer.y && x + width <= outer.x + outer.width && y + height <= outer.y + outer.height;
/** Length that two spans share. */
const common = (a: number, aLength: number, b: number, bLength: number): number =>
  Math.max(0, Math.min(a + aLength, b + bLength) - Math.max(a, b));

/**
 * Places rectangles in a bin, one after the other, without overlap. The free space is kept as the largest rectangles that
 * fit into it; they overlap each other. Nothing is ever taken out again: `init` begins anew.
 */
export class MaxRectsBinPack {
  binWidth = 0;
  binHeight = 0;
  /** Whether a rectangle may be turned by a quarter. */
  allowRotate = false;
  usedRectangles: Rect[] = [];
  freeRectangles: Rect[] = [];
  /** Stays free around each rectangle. */
  border = 0;

  constructor(width: number, height: number, allowRotate = false) {
    this.init(width, height, allowRotate);
  }

  init(width: number, height: number, allowRotate = false): void {
    Object.assign(this, { binWidth: width, binHeight: height, allowRotate });
    this.usedRectangles = [];
    this.freeRectangles = [{ x: 0, y: 0, width, height }];
  }

  /** Its place, or an empty rectangle if it fits nowhere. */
  insert(width: number, height: number, method: Heuristic = BestShortSideFit): Rect {
    const { border } = this;
    const best = this.find(width + 2 * border, height + 2 * border, method);
    if (!best) return { x: 0, y: 0, width: 0, height: 0 };
    this._placeRectangle(best.place);
    const { x, y, width: w, height: h } = best.place;
    return { x: x + border, y: y + border, width: w - 2 * border, height: h - 2 * border };
  }

  /** Always the one that fits best. What is placed leaves the list; what fits nowhere stays in it. */
  insert2(list: Rect[], method: Heuristic): Rect[] {
    const { border } = this;
    const placed: Rect[] = [];
    while (true) {
      let best: (Candidate & { readonly index: number }) | null = null;
      for (const [index, { width, height }] of list.entries()) {
        const found = this.find(width + 2 * border, height + 2 * border, method);
        if (found && (!best || isBelow(found.score, best.score))) best = { ...found, index };
      }
      if (!best) return placed;
      this._placeRectangle(best.place);
      const [rect] = list.splice(best.index, 1) as [Rect];
      rect.x = best.place.x + border;
      rect.y = best.place.y + border;
      placed.push(rect);
    }
  }

  /** The share of the bin that is taken. */
  _occupancy(): number {
    const used = this.usedRectangles.reduce((sum, { width, height }) => sum + width * height, 0);
    return used / (this.binWidth * this.binHeight);
  }

  /** Of equal places the first, and upright before turned. */
  private find(width: number, height: number, method: Heuristic): Candidate | null {
    let best: Candidate | null = null;
    const judge = (free: Rect, w: number, h: number): void => {
      if (!fits(free, w, h)) return;
      const place = { x: free.x, y: free.y, width: w, height: h };
      const score = this.rate(free, place, method);
      if (!best || isBelow(score, best.score)) best = { place, score };
    };
    for (const free of this.freeRectangles) {
      judge(free, width, height);
      if (this.allowRotate) judge(free, height, width);
    }
    return best;
  }

  /** The lowest wins. */
  private rate(free: Rect, place: Rect, method: Heuristic): Score {
    const [low, high] = [free.width - place.width, free.height - place.height].sort((a, b) => a - b) as [
      number,
      number,
    ];
    switch (method) {
      case BestShortSideFit:
        return [low, high];
      case BestLongSideFit:
        return [high, low];
      case BestAreaFit:
        return [free.width * free.height - place.width * place.height, low];
      case BottomLeftRule:
        return [place.y + place.height, place.x];
      case ContactPointRule:
        return [-this.measureContact(place), 0];
    }
  }

  /** Length of its edges that touch the bin's or another's. */
  private measureContact({ x, y, width, height }: Rect): number {
    let length = 0;
    if (x === 0 || x + width === this.binWidth) length += height;
    if (y === 0 || y + height === this.binHeight) length += width;
    for (const used of this.usedRectangles) {
      if (used.x === x + width || used.x + used.width === x) length += common(used.y, used.height, y, height);
      if (used.y === y + height || used.y + used.height === y) length += common(used.x, used.width, x, width);
    }
    return length;
  }

  _placeRectangle(place: Rect): void {
    const free = this.freeRectangles;
    const pieces = free.flatMap((one) => cutOut(one, place));
    const untouched = free.filter((one) => !overlaps(one, place));
    this.freeRectangles = prune([...untouched, ...pieces]);
    this.usedRectangles.push(place);
  }
}

const overlaps = (a: Rect, b: Rect): boolean =>
  common(a.x, a.width, b.x, b.width) > 0 && common(a.y, a.height, b.y, b.height) > 0;

/** What remains of a free rectangle: up to four strips below, above, left and right. */
function cutOut(free: Rect, place: Rect): Rect[] {
  if (!overlaps(free, place)) return [];
  const { x, y, width, height } = free;
  const [right, top] = [place.x + place.width, place.y + place.height];
  return [
    { x, y, width, height: place.y - y },
    { x, y: top, width, height: y + height - top },
    { x, y, width: place.x - x, height },
    { x: right, y, width: x + width - right, height },
  ].filter((strip) => strip.width > 0 && strip.height > 0);
}

/** Without those that lie in another one. Of two equal ones the later stays. */
const prune = (list: readonly Rect[]): Rect[] =>
  list.filter(
    (one, i) => !list.some((other, j) => i !== j && contains(other, one) && (j > i || !contains(one, other))),
  );
