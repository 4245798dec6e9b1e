import { WAN_NUMBER } from '../../../../config/GameDefine';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import type { Unit } from '../../../unit/base/Unit';

const NATURAL = [1, 1] as const;

/** What a charge of so many milliseconds does to the shape of a skill, and to its pictures. */
export function getChargeScaleFactor(
  charge: string,
  chargeEffect: string,
  chargeTime: number,
): readonly [range: number, effect: number] {
  const full = Number(FightCfgUtils.getSplitArgs(charge)[0]);
  if (!(full > 0)) return NATURAL;
  const percent = (chargeTime / full) * 100;
  const bands = (FightCfgUtils.getSplitArgs1(chargeEffect) ?? []).map((band) => band.map(Number));
  const band = bands.find(([from = 0], i) => percent >= from && percent < (bands[i + 1]?.[0] ?? Infinity));
  return band ? [1 + (band[1] ?? 0), 1 + (band[2] ?? 0)] : NATURAL;
}

/** Some effects reach farther with each layer of a buff. */
export function getBuffRangeScale(caster: Unit, effectId: number, target: Unit | null): number {
  const grows = CFG_SkillEffect.getOrNull(effectId)?.addRangeWayByBuff;
  const owner = grows?.isTarget && target ? target : caster;
  const buff = grows && owner.data.getBuff(grows.id);
  return buff ? 1 + (Math.min(buff.getBuffOverlay(), grows.val2) * grows.val1) / WAN_NUMBER : 1;
}
