/*
 * Picks units within the shape, then creates the sub-effects on them one by one at a fixed
 * interval. A buff can add to the number of times; if that exceeds the units found, the list is
 * filled up by going round it again. If no unit was found, points in a fan take the place of the
 * units.
 */
import type { Point } from '../../../../../engine/node/space';
import { framework } from '../../../../../framework/Framework';
import { MapManager } from '../../../../map/MapManager';
import { FightUtils } from '../../../../skill/FightUtils';
import { SkillRangeWay, SkillSelectType } from '../../../../skill/SkillEnums';
import type { VoSkill } from '../../../../skill/VoSkill';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Aim } from '../../report/ISkillReport';
import { middleOf } from '../../search/middleOf';
import { SkillNCasting } from '../SkillNCasting';

/** Lets its other effects happen to enemies near him, one after another. With nobody there, in a fan before the caster. */
export class SkillRandomTargetCasting extends SkillNCasting {
  override getRandomTargets(): VoSkill['targetList'] {
    const { caster, effect, randomTargetList } = this;
    if (randomTargetList.length || !effect || effect.getRangeWay()[0] === SkillRangeWay.None) return randomTargetList;
    const [count] = this.numbers;
    // A count of 0 becomes undefined, so slice keeps everybody found.
    const found = (this.search() ?? []).slice(0, count || undefined);
    this.randomTargetList = found.map((unit) => ({
      handler: unit.data.handler,
      distance: caster.getDistance(unit),
    }));
    return this.randomTargetList;
  }

  override onCasting(): void {
    if (!this.effect) return;
    const [base = 0, step = 0, , buff = 0] = this.numbers;
    // A base of 3 with two layers of the buff gives 5.
    const count = base + ((buff && this.caster.data.getBuff(buff)?.getBuffOverlay()) || 0);
    const targets = this.getRandomTargets();
    const places = targets.length ? [] : this.fan(count);
    // In turn. Whoever sees the cast gets the same list.
    for (let i = 0; targets.length && targets.length < count; i++) targets.push(targets[i]!);
    // With a base of 0 the list isn't cut and can be longer than count; the larger number gives
    // each unit its turn.
    for (let i = 0; i < Math.max(count, targets.length); i++) {
      const start = (): void => {
        // A unit is looked up only when its turn comes, so one gone by then is skipped.
        const aim = places[i] ?? this.unitOf(targets[i]!.handler);
        if (aim) this.createSubEffect(this.subEffects, this.caster, aim);
      };
      framework.timer.once(step * i, this, start, null, false);
    }
  }
  private unitOf(handler: string): Aim | null {
    return MapManager.curMap?.getEntityByHandle(handler) ?? null;
  }

  private fan(count: number): Point[] {
    const { caster, target, effect, skill, voSkill } = this;
    const isOwn = [SkillSelectType.Self, SkillSelectType.SelfCastPos].includes(effect!.selectType);
    const middle = isOwn || !target ? middleOf(caster) : isUnit(target) ? middleOf(target) : target;
    const reach = FightUtils.getAttackRange(caster, voSkill.cfgSkill?.atkRange ?? 0);
    // Facing left mirrors the angle: 30 becomes 150.
    const ahead = skill.attackWeaponIsFaceLeft ? 180 - skill.attackWeaponAngle : skill.attackWeaponAngle;
    const step = this.numbers[2] ?? 0;
    return Array.from({ length: count }, (_, i) => {
      // Three points with a step of 20 around 90 degrees lie at 70, 90 and 110.
      const angle = ((ahead + (i - (count - 1) / 2) * step) * Math.PI) / 180;
      return { x: middle.x + Math.cos(angle) * reach, y: middle.y + Math.sin(angle) * reach };
    });
  }
}
