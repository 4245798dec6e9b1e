/*
 * Tests a circle against a box by the nearest place of the box to the centre, comparing squares to
 * need no root.
 */
import type { Box, Point } from '../../../../engine/node/space';
import { clamp } from './clamp';

export class DetectionCircle {
  /** Touching counts, as with all shapes. */
  static isCircle({ x, y, width, height }: Box, radius: number, centre: Point): boolean {
    const dx = centre.x - clamp(centre.x, x, x + width);
    const dy = centre.y - clamp(centre.y, y, y + height);
    return dx * dx + dy * dy <= radius * radius;
  }
}
