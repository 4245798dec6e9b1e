import { CFG_SkillEffect_Int } from '../../autoCFG/ConfigInterface';

// How an effect does its damage.
const NORMAL = 1;
const SKILL = 2;
const CATAPULT = 6;
const BULLET = 7;

const NO_LIMIT = 1000;

/** What a cast does. */
export class CFG_SkillEffect extends CFG_SkillEffect_Int {
  /** The hit shape: its kind, four sizes, and how far a ground warning is lifted. */
  getRangeWay(): readonly (number | undefined)[] {
    const shape = this.rangeWay;
    if (!('type' in shape)) return shape;
    return [shape.type, shape.val1, shape.val2, shape.val3, shape.val4, shape.fire_offset];
  }

  /** How many units it hits at most. */
  getTargetLimit(): number {
    const { min, max } = this.targetLimit;
    return max > 0 ? max : min > 0 ? NO_LIMIT : 0;
  }

  isBulletType(): boolean {
    return this.dmgType === BULLET || this.dmgType === CATAPULT;
  }

  isNormalType(): boolean {
    return this.dmgType === NORMAL || this.dmgType === SKILL;
  }
}
