import type { Unit } from '../../../unit/base/Unit';
import type { Bullet } from '../bullet/Bullet';
import type { Skill } from '../skill/Skill';
import type { Aim, EffectResult, SkillReport } from './ISkillReport';

/** A casting, or the small one of a bullet. Its open reports wait in `srs` until its pictures take them. */
interface Reporter {
  readonly skill: Skill;
  readonly caster: Unit;
  readonly srs: SkillReport[];
}

export class BattleReport {
  static casting(casting: Reporter, target: Aim | null): SkillReport {
    return open(casting, target, null);
  }
  static bullet(casting: Reporter & { readonly bullet: Bullet }, target: Aim | null): SkillReport {
    return open(casting, target, casting.bullet.voBullet);
  }

  static skill(report: SkillReport, target: Aim | null, effect: EffectResult): void {
    report.hits.push({ target, effect });
  }
}

function open({ caster, skill, srs }: Reporter, target: Aim | null, bullet: SkillReport['bullet']): SkillReport {
  const report: SkillReport = { caster, target, skill, bullet, hits: [] };
  srs.push(report);
  return report;
}
