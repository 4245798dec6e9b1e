import { SkillTargetType } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { BattleReport } from '../../report/BattleReport';
import { RoleAttack } from '../../report/RoleAttack';
import { SkillNCasting } from '../SkillNCasting';

// Effects whose consequences are the server's alone: the page only tells whom they concern.

/** What monsters and pets do, the server knows by itself. */
abstract class HeroCasting extends SkillNCasting {
  override onCasting(): void {
    if (!this.caster.isMonster() && !this.caster.isPet()) this.tell();
  }
  protected abstract tell(): void;
}

/** Makes friends stronger, or enemies weaker. */
export class SkillBuffCasting extends HeroCasting {
  protected tell(): void {
    const { caster, target, effect, voSkill } = this;
    if (!effect) return;
    const isSingle = effect.getTargetLimit() === 1 && effect.targetType !== SkillTargetType.Self;
    const units = isSingle && isUnit(target) ? [target] : this.search();
    for (const unit of units ?? []) RoleAttack.buff(caster, unit, voSkill, effect);
  }
}

/** Strikes where the caster lands. The server makes him jump. */
export class SkillJumpToTargetPosCasting extends HeroCasting {
  protected tell(): void {
    this.onCastSkill(BattleReport.casting(this, this.target), this.caster, this.target, this.voSkill);
  }
}

/** Turns somebody into something else. */
export class SkillChangeModelCasting extends HeroCasting {
  protected tell(): void {
    const report = BattleReport.casting(this, this.target);
    if (!this.target) return;
    this.playerSkillHitSound(this.target);
    this.report(report, this.target);
  }
}

/** Leaves something on the ground that goes on by itself. */
export class SkillPlaceCasting extends HeroCasting {
  protected tell(): void {
    const { caster, target, effect, voSkill } = this;
    if (effect && target) RoleAttack.skill(caster, null, voSkill, effect, isUnit(target) ? target.position : target);
  }
}

/** Throws enemies back. */
export class SkillPushBackCasting extends SkillNCasting {
  override onCasting(): void {
    const { caster, target, effect, voSkill } = this;
    if (!effect) return;
    const units: readonly Unit[] | null = effect.getTargetLimit() === 1 && isUnit(target) ? [target] : this.search();
    for (const unit of units ?? []) RoleAttack.Displacement(caster, unit, voSkill, effect);
  }
}

/** Calls a pet. */
export class SkillPetCasting extends SkillNCasting {
  override onCasting(): void {
    RoleAttack.pet(this.caster, this.voSkill, this.effectId);
  }
}

/** Drops balls that heal. */
export class SkillHealBallCasting extends SkillNCasting {
  override onCasting(): void {
    if (this.effect) RoleAttack.buff(this.caster, null, this.voSkill, this.effect);
  }
}

/** Brings friends back to life. */
export class SkillReliveCasting extends HeroCasting {
  protected tell(): void {
    const { target, voSkill } = this;
    const report = BattleReport.casting(this, target);
    const fallen = voSkill.isLockTargetSkill() && target ? [target] : this.search();
    if (fallen) this.hit(report, fallen);
  }
}
