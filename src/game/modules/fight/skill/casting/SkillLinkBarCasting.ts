/*
 * Keeps a bond between caster and target by checking it in every frame. The cast sets an end in
 * server time, starts the frame loop, and reports and creates the sub-effects once. Each pass then
 * measures the distance and either ends the cast or switches the flashing and lays the effect
 * nodes along the line between the two. Running out of time only stops the casting, while a torn
 * bond also ends the skill's release.
 */
import { App } from '../../../../../App';
import { stopTweens, tween } from '../../../../../engine/tween/Tween';
import { framework } from '../../../../../framework/Framework';
import { Logger } from '../../../../../framework/log/Logger';
import { SkillState } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import { MathUtils } from '../../../../utils/MathUtils';
import { isThere } from '../../bullet/motion';
import { BattleReport } from '../../report/BattleReport';
import { middleOf } from '../../search/middleOf';
import { SkillNCasting } from '../SkillNCasting';
import { SkillEffectComp } from '../view/SkillEffectComp';

/**
 * Two distances, and a time in milliseconds. They apply where the configured number is absent or
 * 0.
 */
const USUAL = { breaks: 500, flashes: 400, time: 5000 } as const;
const FAINT = 50;
const BLINK_SECONDS = 0.2;

/** Ties the caster to his target for some time. The bond flashes when they draw apart, and tears when they are too far. */
export class SkillLinkBarCasting extends SkillNCasting {
  /** Server time. */
  private endTime = 0;
  private isFlashing = false;

  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }
  override onAttackFrameEffect(): void {
    if (this.skill.state !== SkillState.None) this.playerAttackEffect();
  }

  override onCasting(): void {
    const { effect, target } = this;
    if (!effect || !target) return;
    if (!isUnit(target)) return Logger.log('链接条效果目标错误', target);
    this.endTime = App.TimeManager.serverTimeMs + (this.numbers[3] || USUAL.time);
    framework.timer.frameLoop(1, this, this.updateCasting);
    this.reportOfAnybody(BattleReport.casting(this, target), target);
    this.createSubEffect(this.subEffects, this.caster, target);
  }

  private updateCasting(): void {
    const { caster, target, numbers } = this;
    if (App.TimeManager.serverTimeMs > this.endTime) return this.stop();
    if (!isUnit(target) || !isThere(target) || !caster.isValidUnit()) return this.tear();
    const [from, to] = [middleOf(target), middleOf(caster)];
    const distance = MathUtils.getDistance(from, to);
    // With the usual values a distance of 400 is calm, 450 flashes, and 501 tears the bond;
    // exactly 500 still holds.
    if (distance > (numbers[1] || USUAL.breaks)) return this.tear();
    this.setEffFlash(distance > (numbers[2] || USUAL.flashes));
    for (const node of this.effectNodes) {
      if (!node.isValid) continue;
      node.angle = MathUtils.getAngle(from, to);
      node.setPosition(from.x, from.y);
      node.getComponent(SkillEffectComp)?.updateMaskWidth(distance);
    }
  }
  /** The cast is over with it. */
  private tear(): void {
    // Taken before stop(), so the last call doesn't depend on what stop() leaves in the field.
    const { skill } = this;
    this.stop();
    skill.onReleaseEnd();
  }

  private setEffFlash(flashes: boolean): void {
    // updateCasting calls this in each frame; without the check the blinking would begin anew
    // every time and never get on.
    if (flashes === this.isFlashing) return;
    this.isFlashing = flashes;
    for (const node of this.effectNodes) {
      stopTweens(node);
      node.opacity = 255;
      if (!flashes) continue;
      tween(node)
        .forever((blink) =>
          blink.to(BLINK_SECONDS, { opacity: FAINT }, 'sineOut').to(BLINK_SECONDS, { opacity: 255 }, 'sineIn'),
        )
        .start();
    }
  }
}
