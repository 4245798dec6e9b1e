/*
 * Decides whether a body lies in a searched shape and how far that shape reaches. Both functions
 * take `rangeArgs` apart by its first number, the kind, which settles what the others mean, so a
 * new kind needs a case in each. `rangeArgs` must be set before either is called.
 */
import type { Box, Point } from '../../../../engine/node/space';
import type { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { DetectionCircle } from './DetectionCircle';
import { DetectionMultiRect } from './DetectionMultiRect';
import { DetectionRect } from './DetectionRect';
import { DetectionSector } from './DetectionSector';

const { None, Circle, Rect, FanShaped, MultiRect, CenterPosRect } = SkillRangeWay;
const UP: Point = { x: 0, y: 1 };
const RIGHT: Point = { x: 1, y: 0 };
/**
 * One box is refilled for each unit instead of making a new one. Its contents hold only until the
 * next call of `isInShape`, so nobody may keep it.
 */
const box: Box = { x: 0, y: 0, width: 0, height: 0 };

/** Whether the shape touches the unit's body. A scale makes shapes longer, not broader; fans also open. */
export function isInShape(unit: Unit, param: SearchParam, origin: Point): boolean {
  const [kind, a = 0, b = 0, c = 0, d = 0] = param.rangeArgs!;
  const { scale, direction } = param;
  unit.getCollisionBox(box);
  switch (kind) {
    case None:
      return DetectionCircle.isCircle(box, param.atkRange * scale, origin);
    case Circle:
      return DetectionCircle.isCircle(box, a * scale, origin);
    case Rect:
      return DetectionRect.isRect(box, origin, direction ?? RIGHT, a, b * scale);
    case CenterPosRect:
      return DetectionRect.isRectWithCenterPos(box, origin, direction ?? RIGHT, a, b * scale);
    case FanShaped:
      // The opening comes first in the arguments but last in the call. With scale 1.5 a fan of 60
      // degrees and 150 length becomes 90 degrees and 225.
      return DetectionSector.isFanShaped(box, origin, direction ?? RIGHT, b * scale, a * scale);
    case MultiRect:
      return DetectionMultiRect.isMultiRect(box, origin, direction ?? UP, a, b, c, d * scale);
    default:
      return false;
  }
}

/** How near a unit itself has to be to count as the nearest. -1 for shapes that know no distance. */
export function reachOf({ rangeArgs, atkRange, scale }: SearchParam): number {
  const [kind, a = 0, b = 0, , d = 0] = rangeArgs!;
  switch (kind) {
    case None:
      return atkRange * scale;
    case Circle:
      return a * scale;
    case Rect:
    case FanShaped:
      return b * scale;
    case CenterPosRect:
      // Measured from the middle, so a length of 100 reaches only 50 either way.
      return (b / 2) * scale;
    case MultiRect:
      return d * scale;
    default:
      return -1;
  }
}
