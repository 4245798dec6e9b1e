/*
 * Finds the first units hit, then for each draws a chain of nearby units and plays its jumps on
 * timers. Every hop goes through one method, which shows the link, reports the hit and creates the
 * sub-effects. The chain is searched in full when the first unit is hit; the timers only play it
 * back.
 */
import { framework } from '../../../../../framework/Framework';
import { SearchCondition, SearchParam } from '../../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../../skill/SkillEnums';
import type { VoSkill } from '../../../../skill/VoSkill';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { BattleReport } from '../../report/BattleReport';
import type { Aim, SkillReport } from '../../report/ISkillReport';
import { middleOf } from '../../search/middleOf';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';

/** Milliseconds from one to the next. */
const STEP = 200;

/** Lightning: from each whom it hits it jumps to others near him, one after another. */
export class SkillPassDamageCasting extends SkillNCasting {
  /** The chain begins at the target, who isn't hit himself. */
  private get beginsAtTarget(): boolean {
    return this.numbers[3] === 1;
  }
  /** Only the links between them are seen. */
  override playerAttackEffect(): void {}

  override onCasting(): void {
    const { target, caster, voSkill } = this;
    if (target) this.onCastSkill(BattleReport.casting(this, target), caster, target, voSkill);
  }

  /**
   * The report passed in goes unused, since each hop makes its own for the unit it reaches.
   */
  override onCastSkill(_report: SkillReport, caster: Unit, target: Aim, skill: VoSkill): void {
    const { beginsAtTarget } = this;
    const first = this.findFirst(target, skill);
    this.lockOn(first);
    // A chain that starts at the target needs a unit there; a mere place gives no source to link
    // from.
    if (beginsAtTarget && !isUnit(target)) return;
    const source = beginsAtTarget && isUnit(target) ? target : caster;
    for (const unit of first) {
      if (beginsAtTarget && unit === target) continue;
      this.playHitSound(this.numbers[0] ?? 0, unit);
      this.pass(source, unit);
      // If A is hit and B, C and D are found, A to B runs after 0 ms, B to C after 200 and C to D
      // after 400.
      this.searchByTarget(unit).forEach((next, index, chain) => {
        const jump = (): void => {
          this.pass(chain[index - 1] ?? unit, next);
          this.onAnimatorCasting();
        };
        framework.timer.once(index * STEP, this, jump, null, false);
      });
    }
  }
  private findFirst(target: Aim, skill: VoSkill): readonly Unit[] {
    // A skill that locks its target takes that unit alone, or the first one found if the target
    // isn't a unit.
    if (!skill.isLockTargetSkill())
      return this.search(this.beginsAtTarget && isUnit(target) ? [target] : undefined) ?? [];
    return isUnit(target) ? [target] : (this.search() ?? []).slice(0, 1);
  }

  private pass(from: Unit, to: Unit): void {
    this.playTargetModel(this.numbers[0] ?? 0, from, to);
    this.reportOfAnybody(BattleReport.casting(this, to), to);
    // The sub-effects come from the caster, though the link is drawn from the unit before.
    this.createSubEffect(this.subEffects, this.caster, to);
  }

  /** The way from somebody onwards. It's kept, whoever moves or falls meanwhile. */
  private searchByTarget(unit: Unit): Unit[] {
    const { caster, effect, target } = this;
    const [, radius = 0, length = 0] = this.numbers;
    if (!effect) return [];
    const search = new SearchParam(caster);
    search.rangeArgs = [SkillRangeWay.Circle, radius];
    search.atkRange = radius;
    search.origin = search.selfPosition = middleOf(unit);
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.limitNum = length;
    search.condition = SearchCondition.nearest;
    search.selfDisCheck = false;
    search.skillTargetType = effect.targetType;
    search.excludeSelf = effect.targetType !== SkillTargetType.Friend && effect.targetType !== SkillTargetType.Self;
    // The unit itself is left out so that the chain doesn't jump from it to itself. Other first
    // units aren't, so chains can cross.
    search.excludeUnit = this.beginsAtTarget && isUnit(target) ? [unit, target] : [unit];
    search.scale *= RoleSelector.getBuffRangeScale(caster, effect.id, isUnit(target) ? target : null);
    return RoleSelector.search(search) ?? [];
  }
}
