/*
 * Turns the effect nodes a little in every frame and, where the caster is the main player, strikes
 * what the beam reaches. The cast takes the first angle from the effect's range and starts the
 * frame loop, which runs until the duration since the start time is over. A map of last hits
 * spaces the strikes on one unit.
 */
import { framework } from '../../../../../framework/Framework';
import { FightUtils } from '../../../../skill/FightUtils';
import type { Unit } from '../../../../unit/base/Unit';
import { MathUtils } from '../../../../utils/MathUtils';
import { BattleReport } from '../../report/BattleReport';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';

/** A beam that sweeps around the caster. */
export class SkillRotateLaserCasting extends SkillNCasting {
  /** Of the beam, in degrees from the right, counter-clockwise. */
  private rotateAngle = 0;
  private readonly unitsLastHitTime = new Map<Unit, number>();

  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }

  override onCasting(): void {
    const { effect, caster, skill } = this;
    if (!effect) return;
    const [, clockwise = 0] = FightUtils.getRangeWayBySkillEffect(caster, effect);
    const start = MathUtils.getAngleFromAngleCw(clockwise);
    // Mirrored for a weapon that faces left: 30 becomes 150.
    this.rotateAngle = skill.attackWeaponIsFaceLeft ? 180 - start : start;
    framework.timer.frameLoop(1, this, this.update);
  }

  private update(): void {
    const [, , speed = 0, , duration = 0] = this.numbers;
    if (Date.now() >= this.startTime + duration) return this.stop();
    if (speed) {
      // The timer's delta is in milliseconds and the speed in degrees per second: at 90, a frame
      // of 20 ms turns the beam by 1.8 degrees clockwise.
      this.rotateAngle -= (framework.timer.delta / 1000) * speed;
      for (const node of this.animator?.effectList ?? []) if (node.isValid) node.angle = this.rotateAngle;
    }
    if (this.caster.isMainPlayer()) this.onAttack();
  }

  private onAttack(): void {
    const { caster, effectId, voSkill, castPoint, startTime, chargeTime } = this;
    const [, interval = 0] = this.numbers;
    const heading = caster.isFaceLeft ? this.rotateAngle : -this.rotateAngle;
    const along = MathUtils.angleToVector((heading * Math.PI) / 180);
    const reach = voSkill.cfgSkill?.atkRange ?? 0;
    const aim = { x: caster.node.x + along.x * reach, y: caster.node.y + along.y * reach };
    const now = Date.now();
    const hits = RoleSelector.searchBySkill(effectId, caster, aim, voSkill, castPoint, startTime, chargeTime);
    for (const unit of hits ?? []) {
      // With an interval of 500, a unit hit at 1000 is passed over until 1500. One never hit
      // counts from -Infinity and is struck at once.
      if (now - (this.unitsLastHitTime.get(unit) ?? -Infinity) < interval) continue;
      this.unitsLastHitTime.set(unit, now);
      this.report(BattleReport.casting(this, unit), unit);
      this.onAnimatorCasting();
    }
  }
}
