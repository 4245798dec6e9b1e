import type { UnitType } from '../../config/GameDefine';
import type { Point } from '../../engine/node/space';
import type { Unit } from '../unit/base/Unit';
import type { SkillRangeWay, SkillTargetType } from './SkillEnums';

/** Which units are looked for. */
export class SearchParam {
  casterId = '';
  casterPoint: Point | null = null;
  selfPosition: Point | null = null;
  isMainPlayer = false;
  /** The middle of the shape; without one, the caster's place. */
  origin: Point | null = null;
  /** The kind of the shape, and its measures. */
  rangeArgs: readonly [kind: SkillRangeWay, ...measures: number[]] | null = null;
  atkRange = 0;
  /** Nothing for any. */
  unitType: readonly UnitType[] | null = null;
  skillTargetType: SkillTargetType | null = null;
  excludeSelf = true;
  limitNum = 1;
  selfDisCheck = true;

  constructor(caster?: Unit | null) {
    if (!caster?.isValidUnit()) return;
    this.casterId = caster.data.handler;
    this.casterPoint = caster.position;
    this.selfPosition = caster.position;
    this.isMainPlayer = caster.isMainPlayer();
  }
}
