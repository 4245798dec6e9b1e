import type { Bullet } from '../../bullet/Bullet';
import { BulletManager } from '../../bullet/BulletManager';
import { BattleReport } from '../../report/BattleReport';
import type { Aim, EffectBullet } from '../../report/ISkillReport';
import { SkillNCasting } from '../SkillNCasting';

/** Effects that send out bullets. These report their hits themselves, also when the cast is long over. */
export abstract class BulletKind extends SkillNCasting {
  /** Its pictures let the bullets fly. */
  protected shoot(shots: readonly EffectBullet[] | null, prepare: (bullet: Bullet) => void): void {
    const report = BattleReport.casting(this, this.target);
    for (const shot of shots ?? []) {
      const bullet = BulletManager.instance.getBullet(shot.bullet);
      if (!bullet) continue;
      prepare(bullet);
      BattleReport.skill(report, bullet.target, shot);
    }
  }

  /** What follows where a bullet has hit or ended. It knows where the bullet was flying: 0 would be no direction. */
  protected setOff(bullet: Bullet, hit: Aim): void {
    if (!this.isOver) this.createSubEffect(this.subEffects, this.caster, hit, bullet.moveAngle || 360);
  }
}
