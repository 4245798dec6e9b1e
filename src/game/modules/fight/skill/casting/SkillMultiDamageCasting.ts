import { framework } from '../../../../../framework/Framework';
import { SkillState } from '../../../../skill/SkillEnums';
import { BattleReport } from '../../report/BattleReport';
import { SkillNCasting } from '../SkillNCasting';

/** Strikes a number of times, the first at the blow frame and the last at its end. Each finds anew who is in its shape. */
export class SkillMultiDamageCasting extends SkillNCasting {
  private blows = 0;

  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }
  override onAttackFrameEffect(): void {
    if (this.skill.state !== SkillState.None) this.playerAttackEffect();
  }

  override onCasting(): void {
    const [, time = 0, blows = 1] = this.numbers;
    this.blows = blows;
    this.createSubEffect(this.subEffects, this.caster, this.target);
    if (blows > 1) framework.timer.loop(time / (blows - 1), this, this.onTimeCasting);
    this.onTimeCasting();
  }
  private onTimeCasting(): void {
    const hits = this.search();
    this.lockOn(hits);
    for (const unit of hits ?? []) {
      this.playHitSound(this.getAttackEffectId(), unit);
      this.report(BattleReport.casting(this, this.target), unit);
    }
    this.onAnimatorCasting();
    if (--this.blows <= 0) framework.timer.clear(this, this.onTimeCasting);
  }
}
