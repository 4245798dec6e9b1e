import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_EquipWeaponRefinedCfg as Levels } from '../../../../config/newCfg/equipment/CFG_EquipWeaponRefinedCfg';
import type { EquipmentData } from '../model/EquipmentData';

/** What a weapon gives to the one that eats it. */
export const mealOf = (weapon: EquipmentData): number =>
  (CFG_EquipBase.getOrign()?.weapon_eat_exp[weapon.getQuality() - 1] ?? 0) + weapon.refinedExp;

const totalAt = (level: number): number => Levels.getRefineCfg(level)?.exp ?? 0;

interface Progress {
  readonly level: number;
  /** The highest that its stars allow. */
  readonly most: number;
  /** Levels that it rises with what is added. */
  readonly gain: number;
  /** Experience since the last level, and up to the next. */
  readonly have: number;
  readonly need: number;
  /** Up to the highest level. */
  readonly missing: number;
}

/** How far a weapon is refined, and would be with so much more experience. */
export function progressOf({ star, refineLv: level, refinedExp }: EquipmentData, added = 0): Progress {
  const most = Levels.getLimitRefineMaxLv(star);
  const missing = Math.max(0, totalAt(most) - refinedExp);
  // At the top the last level stays full.
  const isTop = level >= most;
  const from = totalAt(isTop ? level - 1 : level);
  const to = totalAt(isTop ? most : level + 1);
  const have = refinedExp - from;
  const gain = isTop ? 0 : Math.min(most - level, Math.max(0, Levels.getCanUpLv(level, have + added)));
  return { level, most, gain, have, need: Math.max(0, to - from), missing };
}
