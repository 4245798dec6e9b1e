import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { RoleEffect } from '../common/RoleEffect';
import { SkillSoundManager } from '../common/SkillSoundManager';
import { EffectDamage, type SkillHit, type SkillReport } from '../report/ISkillReport';
import type { VoBullet } from './VoBullet';

/** How a bullet's start and its hits look and sound. */
export class BulletAnimator {
  /** Of several bullets that start together, only one is heard. */
  start({ bulletCfg }: VoBullet, isHeard: boolean, caster: Unit): void {
    if (isHeard && bulletCfg?.skillSound) SkillSoundManager.instance.play(caster, `skill/${bulletCfg.skillSound}`);
  }

  onCasting(report: SkillReport): void {
    for (const hit of report.hits) if (hit.effect instanceof EffectDamage) this.onEffectDamage(report, hit, hit.effect);
  }

  /** The player's own heroes reel when the server says so. */
  private onEffectDamage({ caster, bullet }: SkillReport, { target }: SkillHit, damage: EffectDamage): void {
    if (!isUnit(target)) return;
    if (damage.playHitAni) target.beHitEffect();
    if (target.isMainPlayer()) return;
    target.onBeAttack(damage.playHitAni);
    if (damage.effectCfg) void RoleEffect.bulletHitEffect(damage.effectCfg, target, caster);
    const hitSound = bullet?.bulletCfg?.hitSound;
    if (hitSound) SkillSoundManager.instance.playHit(caster, hitSound, target);
  }
}
