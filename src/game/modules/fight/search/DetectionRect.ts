import type { Box, Point } from '../../../../engine/node/space';
import { clamp } from './clamp';

/** Turned shapes touch also when rounding leaves a gap between them. */
const SLACK = 1e-6;

export class DetectionRect {
  /** A rectangle whose near side has its middle at `from`. `direction` is one long. */
  static isRect(box: Box, from: Point, direction: Point, width: number, length: number): boolean {
    const { x, y } = direction;
    return touches(box, from.x + (x * length) / 2, from.y + (y * length) / 2, direction, width / 2, length / 2);
  }

  static isRectWithCenterPos(box: Box, centre: Point, direction: Point, width: number, length: number): boolean {
    return touches(box, centre.x, centre.y, direction, width / 2, length / 2);
  }

  static getClosestPointInRect({ x, y, width, height }: Box, point: Point): Point {
    return { x: clamp(point.x, x, x + width), y: clamp(point.y, y, y + height) };
  }
}

/** They do unless one of the four directions of their sides shows a gap between them. `across` and `along` are half of its size. */
function touches(box: Box, x: number, y: number, direction: Point, across: number, along: number): boolean {
  const halfWidth = box.width / 2;
  const halfHeight = box.height / 2;
  const dx = x - (box.x + halfWidth);
  const dy = y - (box.y + halfHeight);
  const cos = Math.abs(direction.x);
  const sin = Math.abs(direction.y);
  return (
    Math.abs(dx) <= halfWidth + along * cos + across * sin + SLACK &&
    Math.abs(dy) <= halfHeight + along * sin + across * cos + SLACK &&
    Math.abs(dx * direction.x + dy * direction.y) <= along + halfWidth * cos + halfHeight * sin + SLACK &&
    Math.abs(dy * direction.x - dx * direction.y) <= across + halfWidth * sin + halfHeight * cos + SLACK
  );
}
