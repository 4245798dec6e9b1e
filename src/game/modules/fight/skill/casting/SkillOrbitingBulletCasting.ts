import { App } from '../../../../../App';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { BulletManager } from '../../bullet/BulletManager';
import { RoleBullet } from '../../bullet/RoleBullet';
import { BulletKind } from './BulletKind';

const USUAL_COOLDOWN = 500;

/** Bullets that circle the caster. They strike at each pass; what follows a hit comes less often. */
export class SkillOrbitingBulletCasting extends BulletKind {
  /** Server time at which each unit felt that last. */
  private readonly hitCooldown = new Map<Unit, number>();

  override onCasting(): void {
    const { effectId, caster, skill, numbers } = this;
    const cooldown = numbers[3] || USUAL_COOLDOWN;
    this.shoot(RoleBullet.createOrbitingBullet(effectId, caster, skill, this.count()), (bullet) =>
      bullet.setOnCastingCallback((hit) => {
        if (!isUnit(hit) || hit.isMainPlayer()) return;
        const now = App.TimeManager.serverTimeMs;
        if (now - (this.hitCooldown.get(hit) ?? -Infinity) < cooldown) return;
        this.hitCooldown.set(hit, now);
        this.setOff(bullet, hit);
      }, false),
    );
  }

  /** Layers of a buff add to them. With a limit, those that still circle count as well. */
  private count(): number {
    const { caster, voSkill, numbers } = this;
    const [, , own = 0, , buff = 0, limit = 0] = numbers;
    const count = own + ((buff && caster.data.getBuff(buff)?.getBuffOverlay()) || 0);
    if (!limit) return count;
    const flying = BulletManager.instance.getBulletByParams(caster.data.unitId, voSkill.skillId).length;
    return Math.min(count, limit - flying);
  }

  override stop(): void {
    this.hitCooldown.clear();
    super.stop();
  }
}
