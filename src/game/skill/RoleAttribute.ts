import { CFGGlobalDefine } from '../../config/newCfg/core/CFGGlobalDefine';
import type { Point } from '../../engine/node/space';
import type { VoUnit } from '../unit/VoUnit';

export interface Walker {
  readonly data: VoUnit;
  readonly position: Point;
}

export class RoleAttribute {
  /** Milliseconds of one step of movement. */
  static get stepTime(): number {
    return Number(CFGGlobalDefine.getByKey('move_ms'));
  }

  /** Pixels per second. What is pulled somewhere is faster on the way there and slower away from it. */
  static getMoveSpeed(unit: Walker, direction: Point): number {
    const { stepTime } = RoleAttribute;
    const time = pulled(unit, direction, stepTime);
    return unit.data.acModel.getMoveMs() / ((time > 0 ? time : stepTime) / 1000);
  }
}

function pulled({ data, position }: Walker, direction: Point, time: number): number {
  const { pos, absorbDeltaMs } = data.absorbData;
  if (!pos || !absorbDeltaMs || !data.isAbsorb) return time;
  const towards = (pos.x - position.x) * direction.x + (pos.y - position.y) * direction.y;
  return towards > 0 ? time * (1 - time / absorbDeltaMs) : time * (1 + time / absorbDeltaMs);
}
