/*
 * Shoots one bullet from the target to each unit in a list of handlers found by a search. The list
 * is made at the first request and kept, and each bullet's hit callback sets off what follows.
 * Without a target or a bullet row nothing is shot.
 */
import { CFG_SkillBullet_Int } from '../../../../../config/autoCFG/ConfigInterface';
import { Logger } from '../../../../../framework/log/Logger';
import { MapManager } from '../../../../map/MapManager';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import type { VoSkill } from '../../../../skill/VoSkill';
import { isUnit } from '../../../../unit/base/IUnit';
import { RoleBullet } from '../../bullet/RoleBullet';
import { BulletKind } from './BulletKind';

/** Bullets scatter from whoever was hit to others near him. */
export class SkillHitTargetScatterCasting extends BulletKind {
  override onCasting(): void {
    const { effect, skill, caster, target, numbers } = this;
    if (!effect || !target) return;
    const row = CFG_SkillBullet_Int.getOrNull(numbers[0] ?? 0);
    if (!row) return Logger.error('[SkillHitTargetScatterCasting] 找不到 CFG_Bullet:', numbers[0]);
    const start = isUnit(target) ? target.getWorldFirePosition() : target;
    for (const { handler } of this.getRandomTargets()) {
      // A unit may have left the map since the list was made; the bullet is then created with null
      // as its goal.
      const next = MapManager.curMap?.getEntityByHandle(handler) ?? null;
      const bullet = RoleBullet.createElasticSegmentBullet(row, effect, skill, caster, start, next);
      bullet?.setOnCastingCallback((hit) => this.setOff(bullet, hit));
    }
  }

  /** Drawn once. */
  override getRandomTargets(): VoSkill['targetList'] {
    const { caster, target, effect } = this;
    // An empty result isn't remembered as such: the next call searches again, unless the shape is
    // None.
    if (this.randomTargetList.length || effect?.getRangeWay()[0] === SkillRangeWay.None) return this.randomTargetList;
    const around = this.search(isUnit(target) ? [target] : undefined) ?? [];
    this.randomTargetList = around.map((unit) => ({ handler: unit.data.handler, distance: caster.getDistance(unit) }));
    return this.randomTargetList;
  }
}
