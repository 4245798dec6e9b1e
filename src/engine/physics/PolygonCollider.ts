import { Chain, Polygon, type Shape } from 'planck';
import type { Point } from '../node/space';
import { Collider } from './Collider';

/** More corners than these, or a corner that points inwards, make it an outline. */
const MOST_CORNERS = 12;

/** A closed shape. One that isn't convex touches only with its outline, and never touches another such. */
export class PolygonCollider extends Collider {
  #points: readonly Point[] = [];

  /** Its corners in turn. The first one may be given again as the last. */
  get points(): readonly Point[] {
    return this.#points;
  }
  set points(points: readonly Point[]) {
    const [first] = points;
    const last = points.at(-1);
    this.#points = points.length > 3 && first!.x === last!.x && first!.y === last!.y ? points.slice(0, -1) : points;
  }

  override get breadth(): number {
    const [xs, ys] = [this.#points.map(({ x }) => x), this.#points.map(({ y }) => y)];
    return Math.min(Math.max(...xs) - Math.min(...xs), Math.max(...ys) - Math.min(...ys));
  }

  override makeShape(scaleX: number, scaleY: number): Shape {
    const corners = this.#points.map(({ x, y }) => ({
      x: (x + this.offsetX) * scaleX,
      y: (y + this.offsetY) * scaleY,
    }));
    return corners.length <= MOST_CORNERS && isConvex(corners) ? new Polygon(corners) : new Chain(corners, true);
  }
}

/** It always turns to the same side. */
function isConvex(corners: readonly Point[]): boolean {
  const turns = corners.map((b, i) => {
    const a = corners.at(i - 1)!;
    const c = corners[(i + 1) % corners.length]!;
    return Math.sign((b.x - a.x) * (c.y - b.y) - (b.y - a.y) * (c.x - b.x));
  });
  return !(turns.includes(1) && turns.includes(-1));
}
