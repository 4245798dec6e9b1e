/*
 * Finds units in a rectangle whose origin comes from the target or the caster and whose direction
 * is configured, then creates the sub-effects on them. The precast and attack effects get the same
 * angle, so picture and search agree. The skill keeps a count of these strikes for each unit; a
 * cast raises it, and a unit that has reached the limit is left out of later searches.
 */
import { Logger } from '../../../../../framework/log/Logger';
import { MapManager } from '../../../../map/MapManager';
import { FightUtils } from '../../../../skill/FightUtils';
import { SearchParam } from '../../../../skill/SearchParam';
import {
  SkillDamageType,
  SkillRangeWay,
  SkillSelectType,
  SkillState,
  SkillTargetType,
} from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { MathUtils } from '../../../../utils/MathUtils';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';

const { None, Rect } = SkillRangeWay;

/** Strikes along a direction of its own, wherever the caster looks. One cast strikes nobody too often. */
export class SkillFixAngleCasting extends SkillNCasting {
  /** Clockwise from the top. */
  private get angle(): number {
    return this.numbers[1] ?? 0;
  }
  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }

  override onPrecast(): void {
    this.startTime = Date.now();
    this.animator?.playPrecastEffect(this.chargeTime, MathUtils.getAngleFromAngleCw(this.angle));
  }
  override onAttackFrameEffect(): void {
    if (this.skill.state !== SkillState.None) this.playerAttackEffect();
  }
  override playerAttackEffect(): void {
    const { caster, target } = this;
    if (target)
      this.playTargetModel(this.getAttackEffectId(), caster, target, MathUtils.getAngleFromAngleCw(this.angle));
  }

  override onCasting(): void {
    const { effect, caster, skill } = this;
    if (!effect) return;
    const [shape, width = 0, length = 0] = FightUtils.getRangeWayBySkillEffect(caster, effect);
    // Shape None passes too, but the search below is made as a rectangle either way; another shape
    // ends the cast with a logged error.
    if (shape !== None && shape !== Rect) return Logger.error('作用范围配置错误，只能是矩形2和0');
    const search = new SearchParam(caster);
    search.direction = MathUtils.angleCWToVector(this.angle);
    search.origin = this.originAlong(search.direction);
    search.rangeArgs = [Rect, width, length];
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.limitNum = effect.getTargetLimit();
    search.skillTargetType = effect.targetType;
    search.excludeSelf = effect.targetType !== SkillTargetType.Friend && effect.targetType !== SkillTargetType.Self;
    search.excludeUnit = this.strickenEnough();
    search.selfDisCheck = false;
    // Without sub-effects nobody is struck, so no count may rise either.
    if (!this.subEffects.length) return;
    for (const unit of RoleSelector.search(search) ?? []) {
      const { handler } = unit.data;
      // The counts live on the skill under the unit's handler, so castings that share the skill
      // object share them too.
      const counts = skill.unitDmgCountMap.get(handler) ?? new Map<SkillDamageType, number>();
      skill.unitDmgCountMap.set(handler, counts);
      counts.set(SkillDamageType.FixAngle, (counts.get(SkillDamageType.FixAngle) ?? 0) + 1);
      this.createSubEffect(this.subEffects, caster, unit);
    }
  }

  private originAlong(direction: { readonly x: number; readonly y: number }) {
    const { effect, caster, target, numbers } = this;
    const isOwn = effect?.selectType === SkillSelectType.Self || effect?.selectType === SkillSelectType.SelfCastPos;
    const aim = isOwn || !target ? caster : target;
    const { x, y } = isUnit(aim) ? aim.position : aim;
    const [, , shift = 0] = numbers;
    // With a direction of (1, 0) and a shift of 50, an aim at (200, 100) gives the origin (250,
    // 100).
    return { x: x + direction.x * shift, y: y + direction.y * shift };
  }

  private strickenEnough(): Unit[] {
    const [, , , limit = 0] = this.numbers;
    // A limit of 0 or less means that there is none.
    if (limit <= 0) return [];
    // With a limit of 3, a unit struck twice may be struck again, and one struck three times is
    // left out. A handler that the current map no longer knows adds nothing.
    return [...this.skill.unitDmgCountMap].flatMap(([handler, counts]) =>
      (counts.get(SkillDamageType.FixAngle) ?? 0) < limit ? [] : (MapManager.curMap?.getEntityByHandle(handler) ?? []),
    );
  }
}
