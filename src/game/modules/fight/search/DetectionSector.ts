import type { Box, Point } from '../../../../engine/node/space';
import { clamp } from './clamp';

const HALF_IN_RADIANS = Math.PI / 360;
const SLACK = 1e-6;

export class DetectionSector {
  /** A fan around a direction that is one long. */
  static isFanShaped(box: Box, apex: Point, direction: Point, radius: number, degrees: number): boolean {
    const x = clamp(apex.x, box.x, box.x + box.width) - apex.x;
    const y = clamp(apex.y, box.y, box.y + box.height) - apex.y;
    const distance = Math.sqrt(x * x + y * y);
    if (distance > radius || radius <= 0) return false;
    if (distance === 0 || degrees >= 360) return true;
    const half = degrees * HALF_IN_RADIANS;
    const [cos, sin] = [Math.cos(half), Math.sin(half)];
    if (x * direction.x + y * direction.y >= distance * cos - SLACK) return true;
    // The nearest place lies beside the fan. If any other lies in it, one of the fan's sides leads there.
    const [alongX, alongY] = [direction.x * cos, direction.y * cos];
    const [acrossX, acrossY] = [-direction.y * sin, direction.x * sin];
    return (
      crosses(box, apex, (alongX + acrossX) * radius, (alongY + acrossY) * radius) ||
      crosses(box, apex, (alongX - acrossX) * radius, (alongY - acrossY) * radius)
    );
  }
}

/** Whether a line that goes so far from a place touches the box. */
export function crosses({ x, y, width, height }: Box, from: Point, wayX: number, wayY: number): boolean {
  let first = 0;
  let last = 1;
  if (wayX) {
    const [a, b] = [(x - from.x) / wayX, (x + width - from.x) / wayX];
    first = Math.max(first, Math.min(a, b));
    last = Math.min(last, Math.max(a, b));
  } else if (from.x < x || from.x > x + width) return false;
  if (wayY) {
    const [a, b] = [(y - from.y) / wayY, (y + height - from.y) / wayY];
    first = Math.max(first, Math.min(a, b));
    last = Math.min(last, Math.max(a, b));
  } else if (from.y < y || from.y > y + height) return false;
  return first <= last;
}
