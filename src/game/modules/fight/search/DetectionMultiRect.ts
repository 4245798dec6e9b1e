import type { Box, Point } from '../../../../engine/node/space';
import { DetectionRect } from './DetectionRect';

const RADIANS = Math.PI / 180;
const turned: Point = { x: 0, y: 0 };

export class DetectionMultiRect {
  /** Arms around a place: the first one `start` degrees clockwise from the direction, each next one so many more. */
  static isMultiRect(
    box: Box,
    from: Point,
    direction: Point,
    start: number,
    step: number,
    width: number,
    length: number,
  ): boolean {
    const count = step > 0 ? Math.floor(360 / step) : 1;
    for (let arm = 0; arm < count; arm++) {
      const angle = (start + arm * step) * RADIANS;
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      turned.x = direction.x * cos + direction.y * sin;
      turned.y = direction.y * cos - direction.x * sin;
      if (DetectionRect.isRect(box, from, turned, width, length)) return true;
    }
    return false;
  }
}
