import { framework } from '../../../../../framework/Framework';
import { BattleReport } from '../../report/BattleReport';
import { SkillNCasting } from '../SkillNCasting';

/**
 * For some time, whoever is in its shape is struck at each tick, and its other effects happen to him; with nobody there,
 * they happen at the place. The time counts from the beginning of the effect, and the tick that ends it still strikes.
 */
export class SkillTimerExcuteSubEffCasting extends SkillNCasting {
  private endTime = 0;

  override onCasting(): void {
    const [duration = 0, interval = 1000] = this.numbers;
    this.endTime = this.startTime + duration;
    framework.timer.loop(interval, this, this.onTimeCasting);
    this.onTimeCasting();
  }
  private onTimeCasting(): void {
    const report = BattleReport.casting(this, this.target);
    const hits = this.search();
    this.lockOn(hits);
    for (const unit of hits ?? []) {
      this.report(report, unit);
      this.createSubEffect(this.subEffects, this.caster, unit);
    }
    if (!hits) this.createSubEffect(this.subEffects, this.caster, this.target);
    this.onAnimatorCasting();
    if (Date.now() >= this.endTime) framework.timer.clear(this, this.onTimeCasting);
  }
}
