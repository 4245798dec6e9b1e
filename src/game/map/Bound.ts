import type { Box } from '../../engine/node/space';

/** A rectangle of the map, in its pixels. */
export class Bound implements Box {
  /** Whoever keeps the rectangle may note something with it. */
  data?: unknown;
  check?: boolean;

  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  equal({ x, y, width, height }: Box): boolean {
    return x === this.x && y === this.y && width === this.width && height === this.height;
  }

  /** Edges included. */
  contains({ x, y, width, height }: Box): boolean {
    return x >= this.x && y >= this.y && x + width <= this.x + this.width && y + height <= this.y + this.height;
  }

  copy({ x, y, width, height, data, check }: Bound): void {
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    this.data = data;
    this.check = check;
  }

  /** Keeps its size. */
  centre(x: number, y: number): void {
    this.x = x - this.width / 2;
    this.y = y - this.height / 2;
  }

  /** Another rectangle that lies apart, the overlap with one that lies across, and nothing if one holds the other. */
  getNonIntersectingRange(other: Bound | null | undefined): Bound | null {
    if (!other) return null;
    const [right, top] = [this.x + this.width, this.y + this.height];
    const [otherRight, otherTop] = [other.x + other.width, other.y + other.height];
    if (otherRight <= this.x || other.x >= right || otherTop <= this.y || other.y >= top)
      return new Bound(other.x, other.y, other.width, other.height);
    if (this.contains(other) || other.contains(this)) return null;
    const [x, y] = [Math.max(this.x, other.x), Math.max(this.y, other.y)];
    return new Bound(x, y, Math.min(right, otherRight) - x, Math.min(top, otherTop) - y);
  }
}
