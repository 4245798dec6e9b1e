/*
 * Fires a single bullet and lets each hit launch the next one from where the last one struck. fly
 * creates a bullet whose callback sets off the sub-effects, asks searchNextTarget for somebody
 * else and calls fly again with one bounce less. The same set of struck units is passed along the
 * whole chain. It ends when the bounces are used up, the cast is over or nobody is found.
 */
import { CFG_SkillBullet_Int } from '../../../../../config/autoCFG/ConfigInterface';
import type { Point } from '../../../../../engine/node/space';
import { Logger } from '../../../../../framework/log/Logger';
import { SearchCondition, SearchParam } from '../../../../skill/SearchParam';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { RoleBullet } from '../../bullet/RoleBullet';
import { muzzleOf } from '../../bullet/volley';
import type { Aim } from '../../report/ISkillReport';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import { BulletKind } from './BulletKind';

const MOST_AROUND = 20;

/** A bullet that bounces from enemy to enemy, to those first whom it hasn't hit yet. */
export class SkillBounceBetweenTargetsCasting extends BulletKind {
  override onCasting(): void {
    const [, bounces = 0] = this.numbers;
    // Bounces come on top of the first shot: a value of 3 allows up to four bullets, flown with 3,
    // 2, 1 and 0 left.
    this.fly(muzzleOf(this.caster, this.skill), this.target, bounces, new Set());
  }

  private fly(start: Point, target: Aim | null, bounces: number, hit: Set<Unit>): void {
    const { effect, skill, caster, numbers } = this;
    if (!effect) return;
    const row = CFG_SkillBullet_Int.getOrNull(numbers[0] ?? 0);
    if (!row) return Logger.error('[ElasticCollision] 找不到 CFG_Bullet:', numbers[0]);
    const bullet = RoleBullet.createElasticSegmentBullet(row, effect, skill, caster, start, target);
    bullet?.setOnCastingCallback((unit) => {
      if (!isUnit(unit) || this.isOver) return;
      this.lockOn([unit]);
      this.setOff(bullet, unit);
      hit.add(unit);
      // Asked again because the sub-effects just set off may have ended the cast.
      if (bounces <= 0 || this.isOver) return;
      const place = { x: bullet.x, y: bullet.y };
      const next = this.searchNextTarget(place, hit, unit);
      if (next) this.fly(place, next, bounces - 1, hit);
    });
  }

  private searchNextTarget(place: Point, hit: ReadonlySet<Unit>, last: Unit): Unit | null {
    const { caster, effect } = this;
    const [kind = SkillRangeWay.None, ...measures] = effect?.getRangeWay() ?? [];
    if (!effect || kind === SkillRangeWay.None) return null;
    const search = new SearchParam(caster);
    search.rangeArgs = [kind, ...measures.map((measure) => measure ?? 0)];
    search.origin = search.selfPosition = place;
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.skillTargetType = effect.targetType;
    search.condition = SearchCondition.nearest;
    search.limitNum = MOST_AROUND;
    search.selfDisCheck = false;
    search.excludeUnit = [last];
    const around = RoleSelector.search(search, true) ?? [];
    // If everybody around was hit before, the first one found is taken again. With only A and B in
    // reach the bullet goes A, B, A, since the unit just struck is excluded from the search.
    return around.find((unit) => !hit.has(unit)) ?? around[0] ?? null;
  }
}
