import { Logger } from '../../../../../framework/log/Logger';
import { FightUtils } from '../../../../skill/FightUtils';
import { SearchParam } from '../../../../skill/SearchParam';
import { SkillRangeWay, SkillSelectType, SkillState, SkillTargetType } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { MathUtils } from '../../../../utils/MathUtils';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import type { Skill } from '../Skill';
import { SkillNCasting } from '../SkillNCasting';

const { None, Rect } = SkillRangeWay;
/** How often all such effects of a cast have struck each unit. */
const strikes = new WeakMap<Skill, Map<Unit, number>>();

/** Strikes along a direction of its own, wherever the caster looks. One cast strikes nobody too often. */
export class SkillFixAngleCasting extends SkillNCasting {
  /** Of its pictures, in degrees from the right. 0 would leave them as they are. */
  private get angle(): number {
    return MathUtils.getAngleFromAngleCw(this.numbers[1] ?? 0) || 360;
  }
  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }

  override onPrecast(): void {
    this.startTime = Date.now();
    this.animator?.playPrecastEffect(this.chargeTime, this.angle);
  }
  override onAttackFrameEffect(): void {
    if (this.skill.state !== SkillState.None) this.playerAttackEffect();
  }
  override playerAttackEffect(): void {
    const { caster, target } = this;
    if (target) this.playTargetModel(this.getAttackEffectId(), caster, target, this.angle);
  }

  override onCasting(): void {
    const { effect, caster, skill } = this;
    if (!effect) return;
    const [shape, width = 0, length = 0] = FightUtils.getRangeWayBySkillEffect(caster, effect);
    if (shape !== None && shape !== Rect) return Logger.error('作用范围配置错误，只能是矩形2和0');
    const [, clockwise = 0, , limit = 0] = this.numbers;
    const counts = strikes.get(skill) ?? new Map<Unit, number>();
    strikes.set(skill, counts);
    const search = new SearchParam(caster);
    search.direction = MathUtils.angleCWToVector(clockwise);
    search.origin = this.originAlong(search.direction);
    search.rangeArgs = [Rect, width, length];
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.limitNum = effect.getTargetLimit();
    search.skillTargetType = effect.targetType;
    search.excludeSelf = effect.targetType !== SkillTargetType.Friend && effect.targetType !== SkillTargetType.Self;
    search.excludeUnit = limit > 0 ? [...counts].flatMap(([unit, count]) => (count < limit ? [] : unit)) : null;
    search.selfDisCheck = false;
    if (!this.subEffects.length) return;
    for (const unit of RoleSelector.search(search) ?? []) {
      counts.set(unit, (counts.get(unit) ?? 0) + 1);
      this.createSubEffect(this.subEffects, caster, unit);
    }
  }

  private originAlong(direction: { readonly x: number; readonly y: number }) {
    const { effect, caster, target, numbers } = this;
    const isOwn = effect?.selectType === SkillSelectType.Self || effect?.selectType === SkillSelectType.SelfCastPos;
    const aim = isOwn || !target ? caster : target;
    const { x, y } = isUnit(aim) ? aim.position : aim;
    const [, , shift = 0] = numbers;
    return { x: x + direction.x * shift, y: y + direction.y * shift };
  }
}
