/*
 * Draws the places for all blows in advance, then strikes them one after another on timers. Each
 * strike plays the effect at its place, searches the units there with the size used for the
 * drawing, reports them, and creates the sub-effects at the place, even if nobody was hit.
 */
import type { Point } from '../../../../../engine/node/space';
import { framework } from '../../../../../framework/Framework';
import { BattleReport } from '../../report/BattleReport';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';
import { spreadEvenly } from './spread';

/** Blows from above, one after another, all over a field around the caster. */
export class SkillRectMultistageInjury extends SkillNCasting {
  override getDownPoints(): Point[] {
    if (!this.downPoints.length && this.effect) this.downPoints = this.draw();
    return this.downPoints;
  }
  /** Each blow lies wholly within the field. */
  private draw(): Point[] {
    const [, count = 0, width = 0, height = 0, distance = 0] = this.numbers;
    const [, fieldWidth = 0, fieldHeight = 0] = this.effect!.getRangeWay();
    const { x, y } = this.caster.position;
    // A field of 600 by 400 and a blow of 200 by 100 leave 400 by 300 for the places. A blow
    // larger than the field leaves 0, so the span never turns negative.
    const [spanX, spanY] = [Math.max(0, fieldWidth - width), Math.max(0, fieldHeight - height)];
    return spreadEvenly({ x: x - spanX / 2, y: y - spanY / 2, width: spanX, height: spanY }, count, distance);
  }

  override onCasting(): void {
    const step = this.numbers[5] ?? 0;
    this.getDownPoints().forEach((place, index) => {
      // The first blow waits one step too: with 150 they come at 150, 300 and 450 ms.
      framework.timer.once((index + 1) * step, this, () => this.strike(place), null, false);
    });
  }

  private strike(place: Point): void {
    const { caster, effectId, target, numbers } = this;
    const [model = 0, , width = 0, height = 0] = numbers;
    if (!model || this.isOver) return;
    this.playTargetModel(model, caster, target ?? place, 0, place);
    for (const unit of RoleSelector.searchMultiTarget(effectId, caster, [place], { width, height })) {
      this.playHitSound(model, unit);
      this.reportOfAnybody(BattleReport.casting(this, unit), unit);
    }
    this.onAnimatorCasting();
    this.createSubEffect(this.subEffects, caster, place);
  }
}
