/*
 * Spreads places over the effect's own shape around the caster and creates the sub-effects at
 * each. The places are made at the first request and kept, so a later caller gets the same ones.
 */
import type { Point } from '../../../../../engine/node/space';
import { FightUtils } from '../../../../skill/FightUtils';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import { SkillNCasting } from '../SkillNCasting';
import { spreadInShape } from './spread';

/** Lets its other effects happen at places around the caster, all at once. */
export class SkillRandomPosCasting extends SkillNCasting {
  override getDownPoints(): Point[] {
    const { caster, effect } = this;
    if (this.downPoints.length || !effect) return this.downPoints;
    const shape = FightUtils.getRangeWayBySkillEffect(caster, effect);
    // With shape None the list stays empty, and the cast does nothing.
    if (shape[0] !== SkillRangeWay.None) this.downPoints = spreadInShape(shape, caster.position, this.numbers[0] ?? 0);
    return this.downPoints;
  }
  override onCasting(): void {
    for (const place of this.getDownPoints()) this.createSubEffect(this.subEffects, this.caster, place);
  }
}
