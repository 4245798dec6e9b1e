import type { gameProto } from '#proto';
import type { UnitType } from '../../config/GameDefine';
import type { Point } from '../../engine/node/space';
import type { Unit } from '../unit/base/Unit';
import type { SkillRangeWay, SkillTargetType } from './SkillEnums';

/** The kind of a shape, its measures, and how far a warning of it is lifted. */
export type RangeWay = readonly [kind: SkillRangeWay, ...measures: number[]];

/** Who comes first. */
export enum SearchCondition {
  nearest,
  /** The least health, or the smallest share of it. */
  lowestHp1,
  lowestHp,
  /** Only the dead. */
  death = 7,
  farthest,
}

/** Which units are looked for. */
export class SearchParam {
  casterId = '';
  casterPoint: Point | null = null;
  /** From here the farthest is measured. */
  selfPosition: Point | null = null;
  /** The middle of the shape, or where it begins; without one, the caster's place. */
  origin: Point | null = null;
  /** One long. */
  direction: Point | null = null;
  rangeArgs: RangeWay | null = null;
  /** Of a shape without measures of its own. */
  atkRange = 0;
  /** How much longer than its measures the shape is. */
  scale = 1;
  /** Nothing for any. */
  unitType: readonly UnitType[] | null = null;
  subType: number | null = null;
  skillTargetType: SkillTargetType | null = null;
  excludeSelf = true;
  excludeUnit: readonly Unit[] | null = null;
  /** Races of monsters. */
  excludeEntityType: readonly gameProto.enum_def.EntityType[] | null = null;
  limitNum = 1;
  /** Nothing, or the nearest, for what the player prefers. */
  condition: SearchCondition | null = null;
  /** Whoever only reaches into the shape with his body doesn't count. */
  selfDisCheck = true;

  constructor(caster?: Unit | null) {
    if (!caster?.isValidUnit()) return;
    this.casterId = caster.data.handler;
    this.casterPoint = caster.position;
    this.selfPosition = caster.position;
  }

  clone(): SearchParam {
    return Object.assign(new SearchParam(), this);
  }
}
