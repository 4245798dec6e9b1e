/** A place on a map: pixels from its lower left corner. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/** In a crowd it is asked for millions of times: `Math.hypot` would take five times as long. */
export const distance = (a: Place, b: Place): number => Math.sqrt((a.x - b.x) ** 2 + (a.y - b.y) ** 2);

/** The place on the way from `a` to `b` that is so far from `a`. */
export function towards(a: Place, b: Place, pixels: number): Place {
  const length = distance(a, b);
  const share = length > pixels ? pixels / length : 1;
  return { x: Math.round(a.x + (b.x - a.x) * share), y: Math.round(a.y + (b.y - a.y) * share) };
}

/** The place on the way from `a` to `b` that is nearest to another one. */
export function nearestOn(a: Place, b: Place, { x, y }: Place): Place {
  const [dx, dy] = [b.x - a.x, b.y - a.y];
  const share = Math.min(1, Math.max(0, ((x - a.x) * dx + (y - a.y) * dy) / (dx * dx + dy * dy || 1)));
  return { x: a.x + dx * share, y: a.y + dy * share };
}

/** So much farther away from `from` than `place` is. */
export function awayFrom(from: Place, place: Place, pixels: number): Place {
  const length = distance(from, place);
  const [x, y] = length ? [(place.x - from.x) / length, (place.y - from.y) / length] : [1, 0];
  return { x: Math.round(place.x + x * pixels), y: Math.round(place.y + y * pixels) };
}

/** A straight walk. Times are milliseconds. */
export class Line {
  constructor(
    readonly from: Place,
    readonly to: Place,
    private readonly start = 0,
    readonly time = 0,
  ) {}

  get end(): number {
    return this.start + this.time;
  }
  timeLeft(now: number): number {
    return Math.max(0, this.end - now);
  }

  at(now: number): Place {
    const left = this.timeLeft(now);
    return left ? towards(this.to, this.from, (distance(this.from, this.to) * left) / this.time) : this.to;
  }

  /** How far a place lies beside the line. */
  distanceTo(place: Place): number {
    const { from, to } = this;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const along = ((place.x - from.x) * dx + (place.y - from.y) * dy) / (dx * dx + dy * dy || 1);
    const share = Math.min(1, Math.max(0, along));
    return distance(place, { x: from.x + dx * share, y: from.y + dy * share });
  }
}
