/*
 * Holds a beam between caster and target for a limited time and sets off sub-effects on units
 * found along it. onCasting fixes the end time and starts a loop; each pass of updateCasting
 * checks whether the beam still holds, then searches a rectangle as long as the distance between
 * the two. Length, duration and interval come from numbers, and a zero or missing entry falls back
 * to USUAL.
 */
import { App } from '../../../../../App';
import { framework } from '../../../../../framework/Framework';
import { SearchParam } from '../../../../skill/SearchParam';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { MathUtils } from '../../../../utils/MathUtils';
import { isLost } from '../../bullet/motion';
import { middleOf } from '../../search/middleOf';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';

const USUAL = { length: 500, time: 400, interval: 100 } as const;

/** A beam between the caster and his target, which touches everybody who stands in between. */
export class SkillAngleRangeEnemyCasting extends SkillNCasting {
  /** Server time. */
  private endTime = 0;
  private readonly lastDamageTime = new Map<Unit, number>();

  private get interval(): number {
    return this.numbers[2] || USUAL.interval;
  }

  override onCasting(): void {
    if (!this.effect) return;
    this.endTime = App.TimeManager.serverTimeMs + (this.numbers[1] || USUAL.time);
    framework.timer.loop(this.interval, this, this.updateCasting);
    this.updateCasting();
  }

  private updateCasting(): void {
    const { caster, target, effect, numbers } = this;
    const now = App.TimeManager.serverTimeMs;
    if (!effect || !target || now > this.endTime || isLost(target) || !caster.isValidUnit()) return this.stop();
    const [from, to] = [middleOf(caster), isUnit(target) ? middleOf(target) : target];
    const length = MathUtils.getDistance(from, to);
    if (length > (numbers[0] || USUAL.length)) return this.stop();
    const search = new SearchParam(caster);
    search.rangeArgs = [SkillRangeWay.Rect, effect.getRangeWay()[1] ?? 0, length];
    search.origin = search.selfPosition = from;
    search.direction = MathUtils.angleToVector(Math.atan2(to.y - from.y, to.x - from.x));
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.limitNum = effect.getTargetLimit();
    search.selfDisCheck = false;
    search.skillTargetType = effect.targetType;
    for (const unit of RoleSelector.search(search, true) ?? []) {
      // The target at the far end is left out. With an interval of 100, a unit touched at 1000 is
      // skipped at 1060 and touched again from 1100 on; one not yet touched counts from -Infinity
      // and passes at once.
      if (unit === target || (this.lastDamageTime.get(unit) ?? -Infinity) + this.interval > now) continue;
      this.lastDamageTime.set(unit, now);
      this.createSubEffect(this.subEffects, caster, unit);
      // A sub-effect may end the cast, and the units left in the list must then go untouched.
      if (this.isOver) return;
    }
  }
}
