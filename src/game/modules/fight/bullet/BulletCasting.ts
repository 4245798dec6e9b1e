import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Unit } from '../../../unit/base/Unit';
import { BattleReport } from '../report/BattleReport';
import type { Aim, SkillReport } from '../report/ISkillReport';
import { RoleAttack } from '../report/RoleAttack';
import type { Skill } from '../skill/Skill';
import type { Bullet } from './Bullet';

/** What a bullet does to those whom it touches, long after the casting that has sent it out. */
export class BulletCasting {
  effectId = 0;
  skill!: Skill;
  caster!: Unit;
  /** To whom or where it flies. */
  target: Aim | null = null;
  readonly srs: SkillReport[] = [];

  constructor(readonly bullet: Bullet) {}

  /** Only heroes decide whom they hit: the server does it for everybody else. */
  onCasting(unit: Unit): void {
    const { caster, skill, target } = this;
    const effect = CFG_SkillEffect.getOrNull(this.effectId);
    if (!effect || !caster.isHero()) return;
    const damage = RoleAttack.skill(caster, unit, skill.voSkill, effect);
    BattleReport.skill(BattleReport.bullet(this, target), unit, damage);
  }

  reset(): void {
    this.effectId = 0;
    this.target = null;
    this.srs.length = 0;
  }
}
