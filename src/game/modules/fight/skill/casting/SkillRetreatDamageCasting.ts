import { isUnit } from '../../../../unit/base/IUnit';
import { RoleBullet } from '../../bullet/RoleBullet';
import { BulletKind } from './BulletKind';

/** A bullet flies from the target home to the caster. He doesn't turn to it. */
export class SkillRetreatDamageCasting extends BulletKind {
  override onCasting(): void {
    const { target, effectId, caster, skill } = this;
    if (!target) return;
    skill.notFaceTarget = true;
    this.shoot(RoleBullet.retreatBullet(effectId, caster, target, skill), (bullet) =>
      bullet.setOnCastingCallback((hit) => {
        if (isUnit(hit) && hit.isMainPlayer()) this.setOff(bullet, hit);
      }),
    );
  }
}
