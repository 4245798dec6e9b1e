import type { Box, Point } from '../node/space';
import { contains } from '../node/space';
import type { Frame } from './Frame';

/** What a mask leaves of a node, in the node's own space. */
export interface MaskShape {
  /** A `box` costs nothing, an `ellipse` or an inverted mask two draw calls more, a `picture` a texture of its own. */
  readonly kind: 'box' | 'ellipse' | 'polygon' | 'picture';
  readonly box: Box;
  /** The shape is a hole, and the rest stays. */
  readonly inverted?: boolean;
  /** For a polygon: its corners. */
  readonly points?: readonly Point[];
  /** For a picture: its alpha is what stays. Touches ask only its box. */
  readonly frame?: Frame | null;
}

/** Whether the mask lets a point through, for the picture as for touches. */
export function shows({ kind, box, points, inverted = false }: MaskShape, point: Point): boolean {
  if (kind === 'polygon') return encloses(points ?? [], point) !== inverted;
  const across = (point.x - box.x) / box.width - 0.5;
  const up = (point.y - box.y) / box.height - 0.5;
  const inside = kind === 'ellipse' ? across * across + up * up < 0.25 : contains(box, point);
  return inside !== inverted;
}

/** Counts the edges to the right of the point: it lies inside if their number is odd. */
function encloses(points: readonly Point[], { x, y }: Point): boolean {
  let inside = false;
  points.forEach((a, i) => {
    const b = points.at(i - 1)!;
    if (a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x) inside = !inside;
  });
  return inside;
}
